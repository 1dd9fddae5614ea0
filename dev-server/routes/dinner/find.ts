import type { FindAnswer, FindResult } from '@/features/dinner/find/records';
import { needOneOf, needText } from '../../core/refuse';
import { post } from '../../core/route';
import { VIDEOS, WEB_PAGES } from './samples/web';

/** Words that find nothing, for trying that out. */
const NONSENSE = /zzz/i;

const RECIPES = WEB_PAGES.map(({ recipe: { url, title }, age }): FindResult => ({
  url: url ?? '',
  title,
  age,
}));

export const findRoutes = [
  post('/v1/find', (call): FindAnswer => {
    const body = call.body<{ what: string; q: string }>();
    const what = needOneOf(body.what, ['recipe', 'video'], 'Find a recipe or a video.');
    const words = needText(body.q, 'Type what to find.').toLowerCase();
    const hits = ({ title }: FindResult) =>
      words.split(/\s+/).filter((word) => title.toLowerCase().includes(word)).length;

    const samples = NONSENSE.test(words) ? [] : { recipe: RECIPES, video: VIDEOS }[what];
    const results = samples.map((result) => ({ ...result, site: new URL(result.url).hostname }));
    return { what, results: results.sort((a, b) => hits(b) - hits(a)) };
  }),
];
