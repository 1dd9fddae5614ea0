import fc from 'fast-check';
import { expect, test } from 'vitest';
import { planScripts } from './plan.js';

const COUNT = 14;
const someIds = fc.uniqueArray(fc.nat(COUNT - 1), { maxLength: 2 });
const aModule = fc.record({ size: fc.constantFrom(100, 50_000), imports: someIds, importsLater: someIds });

function needed(modules, id, found = new Set()) {
  if (found.has(id)) return found;
  found.add(id);
  for (const imported of modules.get(id).imports) needed(modules, imported, found);
  return found;
}

test('the start and each import() get all that they need and nothing else, however they nest and share', () => {
  fc.assert(
    fc.property(fc.array(aModule, { minLength: COUNT, maxLength: COUNT }), (list) => {
      const modules = new Map(list.entries());
      const { start, scripts } = planScripts(modules, [0]);
      expect(start).toEqual(needed(modules, 0));

      for (const target of list.flatMap(({ importsLater }) => importsLater)) {
        const fetched = scripts.filter(({ users }) => users.includes(target)).flatMap(({ ids }) => ids);
        const lacking = [...needed(modules, target)].filter((id) => !start.has(id));
        expect(new Set(fetched)).toEqual(new Set(lacking));
      }
    }),
  );
});

test('a large shared module is served once, and a small one is copied to its users', () => {
  const module = (size, imports = [], importsLater = []) => ({ size, imports, importsLater });
  const scriptsWith = (size) => {
    const app = [module(1, [], [1, 2]), module(1, [3]), module(1, [3]), module(size)];
    return planScripts(new Map(app.entries()), [0]).scripts.filter(({ ids }) => ids.includes(3));
  };
  expect(scriptsWith(50_000)).toHaveLength(1);
  expect(scriptsWith(100)).toHaveLength(2);
});
