import { expect, onTestFinished, test } from 'vitest';
import { MOM } from '../../../../../dev-server/demo';
import { recipeGuardOf } from '../../../../../dev-server/routes/dinner/recipeChanges';
import { signedInApp } from '../../../../../test/app';
import { deleteRecipe, loadRecipe, loadRecipes, makeOwnDish, makeUsual } from '../calls';
import { giveRecipePin, undoChange } from './calls';
import { offerRecipePinAsker } from './recipeChange';

const DELETE = 'POST /v1/dinner/recipes/tacos/delete';

async function guarded() {
  const server = await signedInApp();
  recipeGuardOf(server.demo).pinOn = true;
  return server;
}

test('when the latest prompt has gone, the one before it asks', async () => {
  const server = await guarded();
  onTestFinished(offerRecipePinAsker(() => giveRecipePin(MOM.id, MOM.pin).then(() => true)));
  const leave = offerRecipePinAsker(() => Promise.resolve(false));
  await expect(deleteRecipe('tacos')).rejects.toMatchObject({
    message: 'Nothing was changed.',
    needPin: undefined,
  });
  leave();
  await deleteRecipe('tacos');
  expect(server.requestsTo(DELETE).map(({ status }) => status)).toEqual([403, 403, 200]);
});

test('with no prompt, or refused again after one, the server’s own words reach the caller', async () => {
  const server = await guarded();
  await expect(deleteRecipe('tacos')).rejects.toThrow('needs a grown-up PIN');
  onTestFinished(offerRecipePinAsker(() => Promise.resolve(true)));
  await expect(deleteRecipe('tacos')).rejects.toThrow('needs a grown-up PIN');
  expect(server.requestsTo(DELETE)).toHaveLength(3);
});

test('changes to a dish are undone newest first, and leave it as it was', async () => {
  await signedInApp();
  const before = await loadRecipes();
  const changes = [
    await makeUsual('skillet-lasagna'),
    await makeOwnDish('lasagna'),
    await deleteRecipe('skillet-lasagna'),
  ];
  expect((await loadRecipe('lasagna')).recipe.dishVersions).toHaveLength(1);

  const ids = changes.map(({ changeId }) => changeId ?? '');
  await expect(undoChange(ids[0] ?? '')).rejects.toThrow('Undo the newer change first.');
  for (const id of ids.reverse()) await undoChange(id);
  expect(await loadRecipes()).toEqual(before);
});
