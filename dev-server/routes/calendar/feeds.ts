import type { CalendarFeed, FeedDraft } from '@/features/calendar/settings/records';
import { COLORS } from '@/features/calendar/kit/choices';
import { Bin } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { entry, occurrences, weekly, type Entry } from './entries';
import type { LayerSource } from './layers';

interface Feed extends CalendarFeed {
  entries: Entry[];
}

export const feedsOf = perHousehold((household) => {
  const library: Feed = {
    id: 'library',
    name: 'Town library',
    site: 'library.example.org',
    color: '#7a3b69',
    entries: [
      entry('story-time', 'Story time', household.today(-25), {
        time: '10:30',
        mins: 45,
        repeat: weekly(),
        place: 'Children’s room',
      }),
      entry('book-club', 'Book club', household.today(6), { time: '19:00', mins: 0 }),
      entry('closed', 'Library closed', household.today(8), { days: 0 }),
      entry('room', '', household.today(5), { time: '15:30', place: 'Study room 2' }),
      entry('book-sale', 'Used book sale', household.today(17), { days: 2 }),
    ],
  };
  return new Bin(household.isDemo ? [library] : []);
});

export const feedLayers: LayerSource = ({ household }, range) =>
  feedsOf(household).live.map(({ id, name, color, problem, entries }) => ({
    id: `feed:${id}`,
    name,
    color,
    problem,
    kind: 'feed',
    events: problem ? [] : entries.flatMap((kept) => occurrences(kept, range, household)),
  }));

function needSite(url: unknown): string {
  const error = 'Paste the calendar’s iCal address. It begins with https://';
  const address = needText(url, error);
  return /^(https|webcal):\/\//.test(address) && URL.canParse(address)
    ? new URL(address).host
    : refuse(400, error);
}

export const feedRoutes = [
  get('/v1/calendar/feeds', (call) => {
    needGrownup(call);
    return { feeds: feedsOf(call.household).live.map(({ entries: _entries, ...feed }) => feed) };
  }),

  // Nothing is fetched: every address holds one sample event.
  post('/v1/calendar/feeds', (call) => {
    needGrownup(call);
    const draft = call.body<FeedDraft>();
    const name = needText(draft.name, 'Give the calendar a name.');
    const feed = feedsOf(call.household).add({
      id: newId('feed'),
      name,
      site: needSite(draft.url),
      color: needOneOf(draft.color, COLORS, 'Pick one of the colours.'),
      entries: [
        entry(newId('entry'), `${name} meet-up`, call.household.today(1), {
          time: '18:00',
          repeat: weekly(),
        }),
      ],
    });
    return { id: feed.id };
  }),

  post('/v1/calendar/feeds/:id/remove', (call) => {
    needGrownup(call);
    const feeds = feedsOf(call.household);
    feeds.remove(find(feeds.live, call.params.id, 'calendar'));
  }),

  post('/v1/calendar/feeds/:id/restore', (call) => {
    needGrownup(call);
    const feeds = feedsOf(call.household);
    feeds.restore(find(feeds.all, call.params.id, 'calendar'));
  }),
];
