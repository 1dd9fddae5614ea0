import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Screen } from '@/foundation/ui/Screen';
import { Section } from '@/foundation/ui/Section';
import { Settling } from '@/foundation/ui/Settling';
import { P } from '@/foundation/ui/text';
import { Notice } from '../../kit/Notice';
import type { AssistantConfig } from '../records';
import { KeyCard, ModelCard, ProviderCard } from './aiCards';
import { KeptCard, RecentCard } from './historyCards';
import { useAssistantSettings, type Settings } from './useAssistantSettings';
import { useSettingsForm } from './useSettingsForm';
import { WhoCard } from './WhoCard';

export function SettingsPage({ title }: { title: string }) {
  const settings = useAssistantSettings();
  const top = settings.noteAt('top');
  return (
    <Screen title={title} top={settings.saved && <Notice {...top} />}>
      {settings.saved ? (
        <Cards saved={settings.saved} settings={settings} />
      ) : (
        <PageNotLoaded error={top.error} />
      )}
    </Screen>
  );
}

function Cards({ saved, settings }: { saved: AssistantConfig; settings: Settings }) {
  const form = useSettingsForm(saved, settings);
  return (
    <>
      {!saved.serverReady && (
        <Card hot>
          <P>
            ⚠️ This Hobri server isn’t ready for Ask Hobri yet (it has no server key to lock keys with).
            Whoever runs your Hobri needs to set it up first.
          </P>
        </Card>
      )}
      <Section title="💬 Ask Hobri">
        <P>
          An assistant inside Hobri that answers questions about dinner, the calendar, chores and lists, and
          makes changes when you ask. It uses the AI company you pick with your own API key, and that company
          bills you.
        </P>
        <P muted>
          Your questions go to that company, with the family information that the assistant looks up to answer
          them: recipes, the week plan, lists, notes, the calendar, chores and home care. Never the bank or
          money.
        </P>
      </Section>
      <ProviderCard form={form} />
      {form.chosen && (
        <>
          <KeyCard form={form} provider={form.chosen} {...settings.noteAt('key')} />
          <ModelCard form={form} provider={form.chosen} />
        </>
      )}
      <WhoCard form={form} savedCap={saved.monthlyCap} />
      <P muted>Choices save as soon as you tap them.</P>
      <Section
        title="Changes by Ask Hobri"
        sub="Every change Ask Hobri makes is listed with Claude’s, with Undo and Redo."
      >
        <Row>
          <Btn label="Open changes" onPress={() => router.push('/admin/claude')} />
        </Row>
      </Section>
      {form.shown.keepHistory && (
        // A question that goes late moves another Delete under the finger.
        <Settling movedBy={[settings.kept?.length]}>
          <KeptCard kept={settings.kept} remove={settings.remove} />
        </Settling>
      )}
      <RecentCard recent={saved.recent} />
    </>
  );
}
