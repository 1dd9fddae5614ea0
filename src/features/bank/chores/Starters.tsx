import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c, legible } from '@/foundation/ui/theme';
import { dotted, unbroken, withEmoji } from '@/foundation/words';
import { useMoneyName } from '@/kits/money/names';
import { ListLine } from '../kit/ListLine';
import { kidsOf } from './board';
import { giveTemplates, removeTemplate } from './calls';
import type { BoardProps } from './props';

const HOW_TO =
  'Give these to your kids: tap a name to give one, or give them all at once. Change or remove them after like any chore.';
const NO_KIDS = 'Add your kids in Family first, then give these chores to them here.';

export function Starters({ board, run }: Omit<BoardProps, 'reload'>) {
  const { emoji } = useMoneyName();
  const { templates } = board;
  const kids = kidsOf(board);
  if (templates.length === 0) return null;

  return (
    <Section title="Starter chores" sub={kids.length > 0 ? HOW_TO : NO_KIDS}>
      {kids.length > 0 && (
        <Row>
          {kids.map(({ id, name }) => (
            <Btn
              key={id}
              kind="primary"
              label={`Give all to ${name}`}
              disabled={templates.every(({ given }) => given.includes(id))}
              onPress={() => run(() => giveTemplates(id))}
            />
          ))}
        </Row>
      )}
      {templates.map((template) => (
        <ListLine
          key={template.id}
          title={withEmoji(template)}
          aside={dotted(template.slot !== 'any' && t(template.slot), unbroken(`${template.tokens} ${emoji}`))}
        >
          {kids.map(({ id, name }) =>
            template.given.includes(id) ? (
              <P key={id} bold style={{ color: legible(c.basil) }}>
                ✓ {name}
              </P>
            ) : (
              <Btn key={id} label={name} onPress={() => run(() => giveTemplates(id, template.id))} />
            ),
          )}
          <Btn
            label="✕"
            spoken={`Remove ${template.title}`}
            onPress={() => run(() => removeTemplate(template.id))}
          />
        </ListLine>
      ))}
    </Section>
  );
}
