import { LONGEST, MOST_PAGES } from '@/features/media/books/editor/story';
import type {
  Book,
  BookKey,
  BookProgress,
  BookShelf,
  BookSummary,
  Story,
  StoryDraft,
} from '@/features/media/books/records';
import { Bin } from '../../core/bin';
import { DAY } from '../../core/clock';
import { needGrownup, needPerson } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needNumber, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { IVY, NORA, THEO } from '../../demo';
import { draw } from './drawings';
import { FABLES } from './fables';

interface Bookmark extends BookProgress {
  personId: string;
  book: BookKey;
  at: number;
}

const PLATE = { width: 1000, height: 800 };
const NEWEST_FABLE = `lib:${FABLES.at(-1)?.id}`;

const GIRAFFE = {
  id: 'giraffe',
  title: 'The Giraffe in the Garden',
  about: 'Sharing, and a very long neck',
  scene: '🦒',
  pages: [
    { scene: '🏠🦒', text: `One morning ${IVY.name} opened her curtains, and a giraffe looked in.` },
    {
      scene: '🥞',
      text: `“It wants breakfast,” said ${THEO.name}. The giraffe ate eleven pancakes and a tulip.`,
    },
    {
      scene: '🌳🪁',
      text: `${NORA.name} pointed at the kite that had been stuck in the tree since Sunday. The giraffe did not even have to stretch.`,
    },
    { scene: '🦒🪁', text: '' },
    { scene: '🌙🧸', text: 'That night they left the window open, in case it wanted a story too. It did.' },
  ],
};

/** Hardly more than a title: nobody chose a cover or wrote what it is about. */
const PUPPY = {
  id: 'puppy',
  title: 'The Puppy Next Door',
  about: '',
  scene: '',
  pages: [
    { scene: '🐕🎾', text: 'It brought the ball back. Nobody had thrown it.' },
    { scene: '', text: 'So we threw it.' },
  ],
};

export const booksOf = perHousehold((household) => {
  const daysAgo = (days: number) => household.now() - days * DAY;
  const sampleMarks: Bookmark[] = [
    { personId: THEO.id, book: 'lib:lion', page: 3, finished: 0, at: daysAgo(1) },
    { personId: NORA.id, book: 'lib:crow', page: 2, finished: 0, at: daysAgo(2) },
    { personId: IVY.id, book: 'story:giraffe', page: 0, finished: 3, at: daysAgo(3) },
  ];
  return {
    stories: new Bin<Story & { id: string }>(household.isDemo ? structuredClone([GIRAFFE, PUPPY]) : []),
    marks: household.isDemo ? sampleMarks : [],
  };
});

/** The family's own stories, then the library's classics. */
function shelfOf(household: Household): Book[] {
  const stories = booksOf(household).stories.live.map(({ id, title, about, scene, pages }) => ({
    key: `story:${id}`,
    title,
    author: about || null,
    scene: scene || null,
    pages: pages.map((page) => ({ scene: page.scene || null, text: page.text || null })),
    source: `A story by ${household.settings.name}`,
  }));
  const classics = FABLES.map(({ id, title, pages }) => ({
    key: `lib:${id}`,
    title,
    author: 'Aesop',
    source: 'An old fable, told anew',
    pages: pages.map(({ text }, i) => ({ text, img: `plate-${i}.svg` })),
  }));
  return [...stories, ...classics];
}

const needBook = ({ household }: Call, wanted: unknown) =>
  shelfOf(household).find(({ key }) => key === wanted) ?? refuse(404, 'That book isn’t there any more.');

const markOf = ({ household, person }: Call, key: BookKey) =>
  booksOf(household).marks.find(({ personId, book }) => personId === person?.id && book === key);

function progressIn(call: Call, key: BookKey): BookProgress | undefined {
  const mark = markOf(call, key);
  return mark && { page: mark.page, finished: mark.finished };
}

function summaryOf(call: Call, { key, title, author, scene = null, pages }: Book): BookSummary {
  const cover = pages[0]?.img ?? null;
  const kind = cover ? 'library' : 'family';
  const progress = progressIn(call, key);
  return {
    key,
    kind,
    title,
    author,
    cover,
    scene,
    pages: pages.length,
    progress,
    isNew: key === NEWEST_FABLE,
  };
}

function kidsReads(household: Household, books: Book[]) {
  const reads = booksOf(household).marks.flatMap(({ personId, book, ...place }) => {
    const kid = household.kids.find(({ id }) => id === personId);
    const title = books.find(({ key }) => key === book)?.title;
    return kid && title ? [{ person: kid.name, title, ...place }] : [];
  });
  return reads.sort((a, b) => b.at - a.at);
}

function needStory({ title, about = '', scene = '', pages = [] }: Partial<StoryDraft>): Story {
  needNumber(pages.length, 1, MOST_PAGES, 'Write at least one page.');
  if (pages.some(({ text }) => text.length > LONGEST.text)) refuse(400, 'A page has too many words.');
  return { title: needText(title, 'Give the story a name.'), about: about.trim(), scene, pages };
}

function storiesFor(call: Call) {
  needGrownup(call);
  return booksOf(call.household).stories;
}

export const bookRoutes = [
  get('/v1/books', (call): BookShelf => {
    const books = shelfOf(call.household);
    const canWrite = call.role === 'grownup';
    const { reading, bank } = call.household.settings.features;
    return {
      books: books.map((book) => summaryOf(call, book)),
      canWrite,
      reads: canWrite ? kidsReads(call.household, books) : [],
      reading: !!reading && !!bank,
    };
  }),

  get('/v1/books/book/:key', (call): Book => {
    const book = needBook(call, call.params.key);
    return { ...book, progress: progressIn(call, book.key) };
  }),

  get('/v1/books/library/:id/images/:name', ({ params }) => {
    const page = find(FABLES, params.id, 'book').pages.find((_, i) => params.name === `plate-${i}.svg`);
    const svg = draw(page?.drawing ?? refuse(404, 'There is no such picture.'), PLATE.width, PLATE.height);
    return { data: `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}` };
  }),

  post('/v1/books/progress', (call) => {
    const personId = needPerson(call).id;
    const sent = call.body<{ book: string; page: number; finished: boolean }>();
    const { key, pages } = needBook(call, sent.book);
    const page = needNumber(sent.page, 0, pages.length - 1, 'The book has no such page.');
    const earlier = markOf(call, key);
    const finished = (earlier?.finished ?? 0) + (sent.finished ? 1 : 0);
    const mark = { personId, book: key, page, finished, at: call.now };
    if (earlier) Object.assign(earlier, mark);
    else booksOf(call.household).marks.push(mark);
  }),

  post('/v1/books/stories', (call) => {
    const stories = storiesFor(call);
    const draft = call.body<StoryDraft>();
    const story = needStory(draft);
    const { id } = draft.id
      ? Object.assign(find(stories.live, draft.id, 'story'), story)
      : stories.add({ id: newId('story'), ...story });
    return { key: `story:${id}` };
  }),

  post('/v1/books/stories/:id/delete', (call) => {
    const stories = storiesFor(call);
    stories.remove(find(stories.live, call.params.id, 'story'));
  }),

  post('/v1/books/stories/:id/restore', (call) => {
    const stories = storiesFor(call);
    stories.restore(find(stories.all, call.params.id, 'story'));
  }),
];
