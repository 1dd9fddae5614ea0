import { useState } from 'react';
import { router } from 'expo-router';
import type { Person } from '@/foundation/session/records';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { ask } from '@/foundation/ui/overlay/ask';
import { toast } from '@/foundation/ui/overlay/toast';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import type { CardProps } from '../kit/cardProps';
import { importSchoolFile, removeSchoolCalendar } from './calls';
import { MenuLayers } from './MenuLayers';
import type { SchoolCalendarInfo } from './records';
import { schoolLine } from './schoolLine';

interface Props extends CardProps {
  school: SchoolCalendarInfo;
  people: Person[];
}

function parseSchoolFile(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('That isn’t a school calendar file (it should start with “{”).');
  }
}

export function SchoolCard({ school, people, write }: Props) {
  const [file, setFile] = useState('');

  async function importFile() {
    await importSchoolFile(parseSchoolFile(file));
    setFile('');
    toast('School calendar imported 🏫');
  }

  async function remove() {
    if (await ask('Remove the school calendar and menus?')) await write(removeSchoolCalendar);
  }

  return (
    <Section title="School calendar and menus">
      {school.imported ? (
        <P>{schoolLine(school)}</P>
      ) : (
        <P muted>
          Not set up yet. Pick your school district in School set-up: the days off and menus then come in by
          themselves every morning.
        </P>
      )}
      <LoneBtn label="🏫 School set-up" onPress={() => router.push('/school/settings')} />
      <P muted>Or paste a school file (school.json):</P>
      <Field
        label="School file (JSON)"
        value={file}
        onChangeText={setFile}
        multiline
        numberOfLines={4}
        autoCapitalize="none"
        style={s.file}
      />
      <Row>
        <Btn
          label={school.imported ? 'Replace school file' : 'Import'}
          kind="primary"
          disabled={!file.trim()}
          onPress={() => write(importFile)}
        />
        {school.imported && <Btn label="Remove school calendar" kind="danger" onPress={remove} />}
      </Row>
      {school.imported && school.menus.length > 0 && (
        <MenuLayers school={school} people={people} write={write} />
      )}
    </Section>
  );
}

const s = themed(() => ({ file: { fontSize: 13 } }));
