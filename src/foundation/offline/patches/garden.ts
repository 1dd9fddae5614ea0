import { nameOf, patchOf, type Named } from './patch';

interface Garden {
  log?: object[];
  plants?: Named[];
  people?: Named[];
}

interface LogBody {
  kind: string;
  plantId?: string | null;
  amount?: string;
  note?: string;
}

export const logInGarden = patchOf<Garden, LogBody>(
  '/v1/garden',
  (garden, { body, local, actor, madeAt }) => {
    garden.log?.unshift({
      id: local,
      at: madeAt,
      kind: body.kind,
      crop: nameOf(garden.plants, body.plantId),
      amount: body.amount ?? '',
      note: body.note ?? '',
      person: nameOf(garden.people, actor),
    });
  },
);
