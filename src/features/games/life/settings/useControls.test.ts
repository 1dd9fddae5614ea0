import { expect, test } from 'vitest';
import { NORA } from '../../../../../dev-server/demo';
import { controlsOf } from '../../../../../dev-server/routes/games/life/controls';
import { signedInApp } from '../../../../../test/app';
import { mountHook } from '../../../../../test/hook';
import { useControls } from './useControls';

test('a topic that is switched off leaves those that another phone has switched off since', async () => {
  const server = await signedInApp();
  const settings = await mountHook(useControls);
  const nora = controlsOf(server.demo, { id: NORA.id, role: 'kid' });
  nora.topicsOff = ['weather'];
  const switchOff = (topic: string) =>
    settings.now().save(NORA.id, ({ topicsOff }) => ({ topicsOff: [...topicsOff, topic] }));

  await settings.step(() => Promise.all([switchOff('pets'), switchOff('work')]));
  expect(nora.topicsOff).toEqual(['weather', 'pets', 'work']);
});
