import { useState } from 'react';
import { expect, test } from 'vitest';
import { startKidTurn } from '@/foundation/pins/calls';
import { finishTurn } from '@/foundation/pins/finishTurn';
import { IVY, KITCHEN, THEO } from '../../../../dev-server/demo';
import { signedInApp } from '../../../../test/app';
import { mountHook } from '../../../../test/hook';
import { usePlayer, usePlayers } from './usePlayers';

test('a game outlasts its player’s turn, and then anybody may take it over', async () => {
  const server = await signedInApp(KITCHEN);
  await startKidTurn(THEO.id);
  const screen = await mountHook(() => {
    const [playing, setPlaying] = useState(false);
    return { setPlaying, game: usePlayers('play', !playing), lesson: usePlayer(!playing) };
  });
  const seats = () => {
    const { game, lesson } = screen.now();
    return [game.info?.role, game.players, lesson.player?.id];
  };
  await expect.poll(seats).toEqual(['kid', [THEO.id], THEO.id]);

  await screen.step(({ setPlaying }) => setPlaying(true));
  server.hold('/v1/games');
  await screen.step(finishTurn);
  expect(seats()).toEqual(['device', [THEO.id], THEO.id]);
  await screen.step(() => startKidTurn(IVY.id));
  expect(seats()).toEqual(['kid', [THEO.id], THEO.id]);
  await screen.step(({ lesson }) => expect([lesson.passOn(), lesson.passOn()]).toEqual([true, true]));
  expect(screen.now().lesson.passOn()).toBe(false);
  await screen.step(({ setPlaying }) => setPlaying(false));
  expect(seats()).toEqual(['kid', [IVY.id], IVY.id]);
});
