import { useState } from 'react';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import type { PdfLink } from './records';

interface Props {
  onAdd: (link: PdfLink) => unknown;
  onCancel: () => void;
}

export function AddLinkCard({ onAdd, onCancel }: Props) {
  const [title, setTitle] = useState('');
  const [url, setUrl] = useState('');
  const link = { title: title.trim(), url: url.trim() };
  useUnsaved(!!(link.title || link.url));

  return (
    <Section title={t('Add a PDF link')}>
      <Field
        label={t('Name')}
        value={title}
        onChangeText={setTitle}
        maxLength={80}
        placeholder={t('Oven manual')}
      />
      <Field
        label={t('Address (https://…)')}
        value={url}
        onChangeText={setUrl}
        maxLength={2000}
        autoCapitalize="none"
        inputMode="url"
        placeholder="https://example.com/manual.pdf"
      />
      <P muted>{t('The server fetches it when someone opens it. Only public https addresses work.')}</P>
      <Row>
        <Btn label={t('Cancel')} onPress={onCancel} />
        <Btn
          kind="primary"
          label={t('Add')}
          disabled={!link.title || !link.url}
          onPress={() => onAdd(link)}
        />
      </Row>
    </Section>
  );
}
