import type {
  ChannelCopy,
  ChannelState,
  CommitLine,
  ReleaseAction,
  ReleasedCopy,
  ReleaseEntry,
} from '@/features/admin/staff/records';
import { DAY, iso } from '../../core/clock';
import { needStaff } from '../../core/guards';
import { hashOf } from '../../core/ids';
import { refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perWorld } from '../../core/state';
import type { World } from '../../core/world';
import { STAFF } from '../../demo';
import { releaseOf } from '../shell/downloads';
import { staffFileOf } from './families';

const COMMIT_ID_LETTERS = 7;

/** One publish to the test channel. */
interface Build {
  id: string;
  at: string;
  summary: string;
}

const newBuild = (summary: string, at: number): Build => ({ id: hashOf(summary), at: iso(at), summary });

/** Only a record: the app that this server hands out is the same whatever is released. */
const channelsOf = perWorld(({ clock }) => {
  const daysAgo = (summary: string, days: number) => newBuild(summary, clock.now() - days * DAY);
  const previous = daysAgo('Lists can have reminders', 20.2);
  const stable = daysAgo('The garden knows its frost dates', 6.1);
  const builds = [
    previous,
    stable,
    daysAgo('Timers ring louder at dinner time', 2.3),
    daysAgo('The week plan shows leftovers', 0.2),
  ];
  const history = [stable, previous].map(({ id, at }): ReleaseEntry => ({
    at,
    by: STAFF.name,
    action: 'release',
    release: id,
  }));
  return { builds, stable, previous, history };
});

export function publish(world: World, summary: string): void {
  channelsOf(world).builds.push(newBuild(summary, world.clock.now()));
}

function inTest(world: World): Build {
  const { builds, stable } = channelsOf(world);
  return builds.at(-1) ?? stable;
}

function copyOf(world: World, { id: version, at }: Build): ChannelCopy {
  const { versionName, versionCode } = releaseOf(world);
  return {
    web: { version, at },
    ota: [{ runtime: versionName, version, at }],
    apk: { version: versionName, versionCode, at },
  };
}

function stateOf(call: Call): ChannelState {
  needStaff(call);
  const { world } = call;
  const { builds, stable, previous, history } = channelsOf(world);
  const released = (build: Build): ReleasedCopy => ({ ...copyOf(world, build), release: build.id });
  const commit = ({ id, summary }: Build): CommitLine => ({ h: id.slice(0, COMMIT_ID_LETTERS), s: summary });
  const test = inTest(world);
  const families = world.households
    .filter(({ channel }) => channel === 'test')
    .map((household) => ({
      id: household.id,
      name: household.settings.name,
      since: staffFileOf(household).movedAt,
    }));
  return {
    test: copyOf(world, test),
    stable: released(stable),
    previous: released(previous),
    same: test === stable,
    expect: test.id,
    newInTest: builds
      .slice(builds.indexOf(stable) + 1)
      .map(commit)
      .reverse(),
    families,
    history,
  };
}

function makeStable(call: Call, build: Build, action: ReleaseAction): void {
  const channels = channelsOf(call.world);
  channels.history.unshift({ at: iso(call.now), by: call.person?.name, action, release: build.id });
  channels.previous = channels.stable;
  channels.stable = build;
}

export const releaseRoutes = [
  get('/v1/staff/channels', stateOf),

  post('/v1/staff/channels/release', (call) => {
    const { same, expect } = stateOf(call);
    if (call.body<ChannelState>().expect !== expect)
      refuse(409, 'Test has changed since you looked. Check what is new, then try again.');
    if (same) refuse(409, 'Test and stable are the same.');
    makeStable(call, inTest(call.world), 'release');
  }),

  post('/v1/staff/channels/rollback', (call) => {
    needStaff(call);
    makeStable(call, channelsOf(call.world).previous, 'rollback');
  }),
];
