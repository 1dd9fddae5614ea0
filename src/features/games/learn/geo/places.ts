type Point = readonly [x: number, y: number];

export const US_VIEW = '0 0 960 600';
export const WORLD_VIEW = '0 0 1000 476';

/** A country that straddles two continents belongs to one: all of Russia is in Europe. */
const COUNTRIES_OF = {
  na: 'BS BZ CA CR CU DO GL GT HN HT JM MX NI PA PR SV TT US',
  sa: 'AR BO BR CL CO EC FK GY PE PY SR UY VE',
  eu: `AL AT BA BE BG BY CH CZ DE DK EE ES FI FR GB GR HR HU IE IS IT LT LU LV MD ME MK NL NO PL PT RO RS RU
       SE SI SK UA XK`,
  as: `AE AF AM AZ BD BN BT CN CY GE ID IL IN IQ IR JO JP KG KH KP KR KW KZ LA LB LK MM MN MY NP OM PH PK PS
       QA SA SY TH TJ TL TM TR TW UZ VN YE`,
  af: `AO BF BI BJ BW CD CF CG CI CM DJ DZ EG EH ER ET GA GH GM GN GQ GW KE LR LS LY MA MG ML MR MW MZ NA NE
       NG RW SD SL SN SO SS SZ TD TF TG TN TZ UG ZA ZM ZW`,
  oc: 'AU FJ NC NZ PG SB VU',
  an: 'AQ',
};

export const CONTINENT_OF: Record<string, string> = Object.fromEntries(
  Object.entries(COUNTRIES_OF)
    .flatMap(([continent, keys]) => keys.split(/\s+/).map((key) => [key, continent] as const))
    .sort(([a], [b]) => (a < b ? -1 : 1)),
);

/** The country whose dot stands for the continent. */
export const ANCHOR_OF = { na: 'CA', sa: 'BR', eu: 'DE', as: 'CN', af: 'CD', oc: 'AU', an: 'AQ' };

export const CONT_C: Record<string, Point> = {
  na: [225, 67],
  sa: [363, 292],
  eu: [524, 90],
  as: [789, 153],
  af: [565, 261],
  oc: [863, 333],
  an: [618, 461],
};

export const OCEAN_C: Record<string, Point> = {
  pacific: [110, 260],
  atlantic: [400, 215],
  indian: [706, 328],
  arctic: [640, 13],
  southern: [420, 436],
};
