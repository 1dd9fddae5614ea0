import { FAMILY_LAYER } from '@/features/calendar/records';
import { withEmoji } from '@/foundation/words';
import { Bin } from '../../core/bin';
import { mayChange } from '../../core/guards';
import type { Household } from '../../core/household';
import { isGrowingSeason } from '../../core/season';
import { perHousehold } from '../../core/state';
import { DAD, GRANDPARENTS, IVY, MOM, NORA, THEO } from '../../demo';
import { GRANDPARENTS_LINK } from '../media/links';
import { entry, occurrences, weekly, type Entry } from './entries';
import type { LayerSource } from './layers';

export interface OwnEvent extends Entry {
  emoji: string;
  remind: number;
  people: string[];
  /** Ids of links to other families. */
  shareWith: string[];
  createdBy: string | null;
  /** The repeating event of which this was one occurrence. */
  seriesId?: string;
  /** Its changed occurrences, which went to the bin with it and come back with it. */
  deletedWith?: OwnEvent[];
}

/** For seeds and tests: `ownEventsOf(household).add(ownEvent('vet', 'Vet', day, { time: '16:00' }))`. */
export function ownEvent(id: string, title: string, day: string, more?: Partial<OwnEvent>): OwnEvent {
  return {
    ...entry(id, title, day),
    emoji: '',
    remind: 0,
    people: [],
    shareWith: [],
    createdBy: null,
    ...more,
  };
}

/** No sample has a reminder, so that nothing rings by surprise. */
function sampleEvents(household: Household): OwnEvent[] {
  const event = (id: string, emoji: string, title: string, inDays: number, more?: Partial<OwnEvent>) =>
    ownEvent(id, title, household.today(inDays), { emoji, ...more });
  const shareWith = [GRANDPARENTS_LINK];

  if (household.id === GRANDPARENTS.id)
    return [
      event('barbecue', '🍽️', 'Barbecue at ours', 10, {
        time: '13:00',
        mins: 180,
        place: 'The back yard',
        shareWith,
      }),
    ];
  if (!household.isDemo) return [];
  const isSpring = [3, 4, 5].includes(household.local().plus({ days: 15 }).month);
  return [
    event('soccer', '⚽', 'Soccer practice', -28, {
      time: '17:00',
      mins: 90,
      repeat: weekly(),
      people: [THEO.id],
      place: isGrowingSeason(household) ? 'Riverside field' : 'Riverside sports hall',
      notes: 'Bring shin guards.',
    }),
    event('piano', '🎹', 'Piano lesson', -29, {
      time: '16:00',
      mins: 30,
      repeat: weekly(),
      people: [NORA.id],
    }),
    event('recycling', '', 'Recycling goes out', -16, { repeat: { ...weekly(), interval: 2 } }),
    event('dentist', '🦷', 'Dentist', 1, { time: '09:30', people: [IVY.id, MOM.id] }),
    event('movie', '🎬', 'Movie night', 2, { time: '19:00', mins: 120, createdBy: NORA.id }),
    event('conference', '💼', 'Conference in Denver', 6, { days: 3, people: [DAD.id] }),
    event('recital', '🎤', isSpring ? 'Spring recital' : 'Piano recital', 15, {
      time: '18:30',
      people: [NORA.id],
      place: 'School gym',
      shareWith,
    }),
    isGrowingSeason(household, 38)
      ? event('lake', '🏖️', 'Week at the lake', 38, { days: 7 })
      : event('cabin', '🏔️', 'Week at the cabin', 38, { days: 7 }),
  ];
}

export const ownEventsOf = perHousehold((household) => new Bin(sampleEvents(household)));

export const familyLayer: LayerSource = ({ household, person }, range) => {
  const events = ownEventsOf(household).live.flatMap((event) => {
    const { id, emoji, remind, people, shareWith } = event;
    const own = {
      id: `${FAMILY_LAYER}:${id}`,
      eventId: id,
      title: withEmoji(event),
      emoji,
      remind,
      people,
      shareWith,
    };
    const canEdit = mayChange(person, event.createdBy);
    return occurrences(event, range, household).map((occurrence) => ({ ...occurrence, ...own, canEdit }));
  });
  return [{ id: FAMILY_LAYER, name: 'Family', color: '#E4572E', kind: 'family', events }];
};
