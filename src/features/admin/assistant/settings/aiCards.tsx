import { openOutside } from '@/foundation/pins/openOutside';
import { Btn } from '@/foundation/ui/Btn';
import { Choice } from '@/foundation/ui/Choice';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { Row } from '@/foundation/ui/layout';
import { SecretField } from '@/foundation/ui/SecretField';
import { Section } from '@/foundation/ui/Section';
import { Err, P } from '@/foundation/ui/text';
import { withArticle } from '@/foundation/words';
import type { AiProvider } from '../records';
import { providerName } from './rules';
import type { SettingsForm } from './useSettingsForm';

const LONGEST_KEY = 400;

export function ProviderCard({ form: { shown, chosen, chooseProvider } }: { form: SettingsForm }) {
  return (
    <Section title="1. Which AI">
      <Row>
        {shown.providers.map((provider) => (
          <Btn
            key={provider.id}
            label={providerName(provider)}
            on={provider === chosen}
            onPress={() => chooseProvider(provider)}
          />
        ))}
      </Row>
      {chosen ? (
        <WhereToGetKey {...chosen} />
      ) : (
        <P muted>The AI you had isn’t offered any more. Pick another.</P>
      )}
    </Section>
  );
}

function WhereToGetKey({ id, keyUrl, keyHint }: AiProvider) {
  const address = keyUrl.replace('https://', '');
  // On a small phone it may break after a slash, and not within a word.
  const shown = address.replaceAll('/', '/\u200B');
  return (
    <>
      <P muted>{`Get a key at ${shown}. ${keyHint}${id === 'google' ? ' Good for trying it out.' : ''}`}</P>
      <Row>
        <Btn label={`Open ${shown}`} spoken={`Open ${address}`} onPress={() => openOutside(keyUrl)} />
      </Row>
    </>
  );
}

interface ChosenProps {
  form: SettingsForm;
  provider: AiProvider;
}

export function KeyCard({ form, provider, error, note }: ChosenProps & { error: string; note: string }) {
  const { hasKey, keyFor, last4, serverReady } = form.shown;
  const { id, company } = provider;
  const fits = hasKey && keyFor === id;
  return (
    <Section title="2. The API key">
      <SecretField
        label={`${company} API key`}
        placeholder={fits ? `Saved: …${last4} (paste a new one to change it)` : 'Paste the key here'}
        maxLength={LONGEST_KEY}
        value={form.keyText}
        onChangeText={form.setKeyText}
      />
      {hasKey && !fits && (
        <P muted>
          The saved key (…{last4}) is for another company. Paste {withArticle(company)} key to switch.
        </P>
      )}
      <P muted>
        Saved locked (encrypted) on the server. Hobri never shows it again, only its last 4 characters.
      </P>
      {form.switching && (
        <P bold>{`To switch to ${company}, paste ${withArticle(company)} key and tap Save key.`}</P>
      )}
      <Row>
        <Btn
          label="Save key"
          kind="primary"
          disabled={!form.keyTyped || !serverReady}
          onPress={form.saveKey}
        />
        {form.switching && <Btn label="Keep the AI I had" onPress={form.dropSwitch} />}
        <Btn label="Test key" disabled={!form.keyTyped && !hasKey} onPress={form.tryKey} />
        {hasKey && <Btn label="Remove key" kind="danger" onPress={form.removeKey} />}
      </Row>
      <Err msg={error} />
      <SavedNote note={note && `✅ ${note}`} />
    </Section>
  );
}

export function ModelCard({ form, provider }: ChosenProps) {
  const options = provider.models.map(({ id, label }) => [id, label] as const);
  return (
    <Section title="3. Model">
      <Choice options={options} value={form.shown.model} onChange={form.chooseModel} />
    </Section>
  );
}
