import type { BeatGame, BeatGames, BeatNow, BeatRun, BeatStart } from '@/features/timers/beat/records';
import { drop } from '../../../core/bin';
import { sendToScreens } from '../../../core/commands';
import { needGrownup } from '../../../core/guards';
import { newId } from '../../../core/ids';
import { find, needText, refuse } from '../../../core/refuse';
import { get, post, type Call } from '../../../core/route';
import { needApproval, needWhole } from '../../bank/checks';
import { payInto } from '../../bank/ledger';
import { ownersOf } from '../../bank/rules';
import { beatOf, currentRace, move, newRace, runOf, type Race } from './races';

const MOST_TOKENS = 5;

function gameFrom(call: Call): Omit<BeatGame, 'id'> {
  const { title, emoji, minutes, rules, intro, go, voice, countdownStart, countdownEvery } =
    call.body<BeatGame>();
  return {
    title: needText(title, 'Give the game a name.'),
    emoji: emoji || '⏱️',
    minutes: needWhole(minutes, 1, 60, 'The minutes'),
    rules: rules ?? '',
    intro: intro ?? '',
    go: go ?? '',
    voice: voice ?? '',
    countdownStart: countdownStart ? needWhole(countdownStart, 1, 100, 'The countdown') : null,
    countdownEvery: countdownStart ? needWhole(countdownEvery, 1, 10, 'The countdown’s minutes') : null,
  };
}

function openRace({ household, params }: Call<'id'>): Race {
  const race = find(beatOf(household).races, params.id, 'game');
  return race.state === 'running' || race.state === 'done' ? race : refuse(409, 'That game is over already.');
}

function tellScreens({ household }: Call, race: Race): void {
  sendToScreens(household, 'beat', { runId: race.id }, race.deviceId);
}

export const beatRoutes = [
  get('/v1/beat/now', ({ household, shared, device }): BeatNow => {
    const race = currentRace(household, shared ? device : undefined);
    return { run: race ? runOf(household, race) : null };
  }),

  get('/v1/beat/history', ({ household }) => ({
    history: beatOf(household)
      .races.map((race) => runOf(household, race))
      .reverse(),
  })),

  get('/v1/beat/games', ({ household }): BeatGames => ({
    games: beatOf(household).games,
    people: household.people.map((person) => {
      const { id, name, role, color } = person;
      return { id, name, role, color, bank: ownersOf(household).includes(person) };
    }),
  })),

  post('/v1/beat/games', (call) => {
    needGrownup(call);
    const { games } = beatOf(call.household);
    const { id } = call.body<BeatGame>();
    if (id) Object.assign(find(games, id, 'game'), gameFrom(call));
    else games.push({ id: newId('game'), ...gameFrom(call) });
  }),

  post('/v1/beat/games/:id/archive', (call) => {
    needGrownup(call);
    const { games } = beatOf(call.household);
    drop(games, find(games, call.params.id, 'game'));
  }),

  post('/v1/beat/runs', (call) => {
    needGrownup(call);
    const { household, now } = call;
    const { games, races } = beatOf(household);
    const { gameId, people = [], deviceId } = call.body<BeatStart>();
    const game = find(games, gameId, 'game');
    const players = [...new Set(people)].map((id) => find(household.people, id, 'person').id);
    if (players.length === 0) refuse(400, 'Pick who is playing.');
    if (races.at(-1)?.state === 'running') refuse(409, 'A game is still running. End it first.');
    const race = newRace(
      game,
      players,
      now,
      deviceId ? find(household.screens, deviceId, 'screen').id : null,
    );
    races.push(race);
    tellScreens(call, race);
    return { id: race.id };
  }),

  post('/v1/beat/runs/:id/stop', (call): BeatNow => {
    const grownup = needApproval(call, 'A grown-up has to end it.');
    const race = openRace(call);
    if (race.game.countdownStart && race.people.includes(grownup.id)) {
      refuse(403, `${grownup.name} is playing: someone else has to end it.`);
    }
    move(race, 'done', call.now);
    return { run: runOf(call.household, race) };
  }),

  post('/v1/beat/runs/:id/cancel', (call) => {
    needGrownup(call);
    move(openRace(call), 'stopped', call.now);
  }),

  post('/v1/beat/runs/:id/tokens', (call) => {
    const by = needGrownup(call).name;
    const { household } = call;
    const race = openRace(call);
    const { title, countdownStart } = race.game;
    if (countdownStart && race.state === 'running') refuse(409, 'End the game first.');
    const { tokens } = call.body<BeatRun>();
    const most = countdownStart ?? MOST_TOKENS;
    race.tokens = Object.fromEntries(
      race.people.map((id) => [id, needWhole(tokens?.[id] ?? 0, 0, most, 'The amount')]),
    );
    for (const { id } of ownersOf(household)) {
      const amount = race.tokens[id];
      if (amount) payInto(household, id, amount, `Beat the Clock: ${title}`, { by });
    }
    move(race, 'starred', call.now);
    tellScreens(call, race);
  }),
];
