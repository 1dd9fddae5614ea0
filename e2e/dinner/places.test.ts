import { placesOf } from '../../dev-server/routes/dinner/places';
import { button, checkbox, dialog, field, press, radio, tapTwice, text, toast } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { scanQr } from '../support/scanQr';
import { askMom, tab } from './support';

const ADD = /^POST \/v1\/dinner\/places$/;

test('places are found nearby and added, each once even when one fails', async ({ open, server }) => {
  const page = await open('grownup', '/dinner/places');
  await press(page, 'Find nearby');
  await field(page, 'Near').fill('Atlantis');
  await page.keyboard.press('Enter');
  await expect(dialog(page).getByRole('alert')).toHaveText('We couldn’t find “Atlantis” on the map.');

  await field(page, 'Near').fill(' ');
  await radio(page, '1 mi').click();
  await radio(page, 'Everything').click();
  await press(page, 'Search');
  await expect(text(page, '6 places near home · Map data © OpenStreetMap')).toBeVisible();
  await expect(checkbox(page, /^Taco Cometa \(have it\)/)).toBeDisabled();
  for (const name of [/^Mango Monsoon/, /^Wrap Wagon/, /^Copper Kettle/]) await checkbox(page, name).click();
  await look(page, 'places-nearby');

  const first = server.holdAnswer(ADD);
  await press(page, 'Add 3 places');
  await first.arrived;
  server.fail(ADD, { status: 400, error: 'Not that one.' });
  first.release();
  await expect(dialog(page).getByRole('alert')).toHaveText('Not that one.');
  await expect(checkbox(page, /^Wrap Wagon \(have it\)/)).toBeChecked();
  await press(page, 'Add 2 places');
  await expect(toast(page, 'Added 2 places')).toBeVisible();
  await expect(text(page, '32 places')).toBeVisible();
  expect(placesOf(server.demo).live.slice(29)).toMatchObject([
    { name: 'Wrap Wagon', miles: 0.3 },
    { name: 'Copper Kettle' },
    { name: 'Mango Monsoon' },
  ]);
});

test('a kid sorts and narrows the list, which remembers how', async ({ open }) => {
  const page = await open('kid', '/dinner/places');
  await expect(button(page, 'Windmill Inn')).toBeAttached();
  await expect(button(page, /Find nearby|\+ Add/)).toHaveCount(0);
  await look(page, 'places');
  await press(page, 'Windmill Inn');
  await expect(dialog(page)).toHaveText('Windmill Inn×On the way to Grandma’s.Directions');
  await look(page, 'places-bare');
  await page.keyboard.press('Escape');
  await press(page, 'Within: Any distance');
  await radio(page, '2 miles').click();
  await press(page, 'Sort: Nearest');
  await look(page, 'places-sort');
  await radio(page, 'Open now first').click();

  await tab(page, 'Week').click();
  await tab(page, 'Places').click();
  await page.getByPlaceholder('Search places').fill('takeout');
  await expect(text(page, '3 of 29 places')).toBeVisible();
  await expect(text(page, / now · /)).toContainText([
    '0.4 mi · Open now',
    '0.8 mi · Open now',
    '1.1 mi · Closed now',
  ]);
});

test('a website opens only as a web page, and a place is changed and deleted', async ({ open, server }) => {
  const page = await open('kitchen', '/dinner/places');
  await press(page, 'Taco Cometa');
  await look(page, 'places-detail');
  await press(page, 'Website');
  expect(await scanQr(page)).toBe('https://tacocometa.example');
  await press(dialog(page), 'Done');

  await press(page, 'Edit');
  await askMom(page);
  await field(page, 'Website').fill('intent://pay#Intent;end');
  await press(page, '$$$');
  await look(page, 'places-form');
  await press(page, 'Save');
  await expect(button(page, 'Taco Cometa')).toContainText('$$$');
  await press(page, 'Taco Cometa');
  await expect(dialog(page)).toContainText('Mexican · $$$ · quick, patio');
  await expect(button(page, 'Website')).toBeHidden();

  await tapTwice(button(page, 'Delete'));
  await press(page, 'Really delete?');
  await expect(button(page, 'Taco Cometa')).toBeHidden();
  server.fail(/restore$/, { status: 404, error: 'That place is gone.' });
  await press(toast(page, 'Deleted'), 'Undo');
  await expect(toast(page, 'That place is gone.')).toBeVisible();
});
