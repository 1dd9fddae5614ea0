import type { PdfDoc, PdfList } from '@/features/media/pdfs/records';
import { Bin } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD } from '../../demo';
import { ANY_OTHER, FIELD_TRIP, OVEN_MANUAL, typeset } from './samplePdfs';

const SAMPLES = [
  {
    doc: {
      id: 'oven',
      title: 'Oven manual',
      url: 'https://manuals.example.com/oven.pdf',
      added_by: DAD.name,
    },
    chapters: OVEN_MANUAL,
  },
  {
    doc: {
      id: 'trip',
      title: 'Field trip letter',
      url: 'https://school.example.org/trip.pdf',
    },
    chapters: FIELD_TRIP,
  },
];

const pdfsOf = perHousehold(
  (household) => new Bin<PdfDoc>(household.isDemo ? SAMPLES.map(({ doc }) => doc) : []),
);

function editable(call: Call) {
  needGrownup(call);
  return pdfsOf(call.household);
}

export const pdfRoutes = [
  get('/v1/pdfs', ({ household }): PdfList => ({ docs: pdfsOf(household).live })),

  post('/v1/pdfs', (call) => {
    const added_by = needGrownup(call).name;
    const { title, url = '' } = call.body<PdfDoc>();
    if (!url.startsWith('https://') || !URL.canParse(url)) refuse(400, 'Only public https addresses work.');
    pdfsOf(call.household).add({
      id: newId('pdf'),
      title: needText(title, 'Give the PDF a name.'),
      url,
      added_by,
    });
  }),

  post('/v1/pdfs/:id/delete', (call) => {
    const pdfs = editable(call);
    pdfs.remove(find(pdfs.live, call.params.id, 'PDF'));
  }),

  post('/v1/pdfs/:id/restore', (call) => {
    const pdfs = editable(call);
    pdfs.restore(find(pdfs.all, call.params.id, 'PDF'));
  }),

  // Nothing is fetched: a link counts as a PDF when its path ends like one.
  get('/v1/pdfs/:id/file', async ({ household, params }) => {
    const { url } = find(pdfsOf(household).live, params.id, 'PDF');
    if (!/\.pdf$/i.test(new URL(url).pathname)) refuse(415, 'That link doesn’t lead to a PDF.');
    const sample = SAMPLES.find(({ doc }) => doc.url === url);
    const file = await typeset(sample?.doc.title ?? 'Stand-in', sample?.chapters ?? ANY_OTHER);
    return new Response(file, { headers: { 'content-type': 'application/pdf' } });
  }),
];
