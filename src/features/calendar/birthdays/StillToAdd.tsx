import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import type { BirthdaysInfo, FamilyMember } from './records';

interface Props {
  missing: BirthdaysInfo['missing'];
  onPick: (member: FamilyMember) => void;
}

export function StillToAdd({ missing, onPick }: Props) {
  if (!missing?.length) return null;
  return (
    <Section title="Still to add" sub="No birthday yet for:">
      <Row>
        {missing.map((member) => (
          <Btn key={member.id} label={`🎂 ${member.name}`} onPress={() => onPick(member)} />
        ))}
      </Row>
    </Section>
  );
}
