import { expect, test } from 'vitest';
import { item } from '../../../../test/house';
import { faceOf } from './tiles';

test.each([
  [
    item('media_player.a', 'idle', { supported_features: 4 }),
    { line: 'idle', buttons: [{ op: { op: 'volume_step', up: false } }, { op: { up: true } }] },
  ],
  [
    item('media_player.a', 'unavailable', { supported_features: 5, volume_level: 0.3 }),
    { line: 'Not available · volume 30', buttons: [] },
  ],
  [item('climate.a', 'heat_cool'), { name: '🔒 🌡️ a', figure: '—', line: 'heat cool', buttons: [] }],
  [
    item('alarm_control_panel.a', 'triggered'),
    { name: '🔐 a', figure: 'ALARM!', tone: 'danger', buttons: [{ op: { arm: 'off' } }] },
  ],
  [
    item('alarm_control_panel.a', 'pending', { supported_features: 3 }),
    { figure: 'Starting…', buttons: [{ op: { arm: 'off' } }] },
  ],
  [
    item('alarm_control_panel.a', 'unavailable', { supported_features: 3 }),
    { figure: '—', line: 'Not available', buttons: [] },
  ],
  [item('alarm_control_panel.a', 'unknown'), { figure: '—' }],
  [item('scene.a', 'unavailable'), { line: 'Not available', tone: undefined }],
  [item('cover.a', 'open', { supported_features: 48 }), { buttons: [] }],
  [item('cover.a', 'open', { supported_features: 2 }), { buttons: [{ label: 'Close' }] }],
  [item('light.a', 'unknown'), { line: undefined, tap: { label: 'Turn on' } }],
  [item('lock.a', 'jammed'), { name: '🔓 a', line: 'jammed', tone: 'warning', tap: { label: 'Lock' } }],
  [item('lock.a', 'unavailable'), { name: '🚪 a', line: 'Not available', tone: undefined }],
  [item('lock.a', 'unknown'), { name: '🚪 a', tone: undefined, tap: { label: 'Lock' } }],
])('the tile of $id when $state', (thing, expected) => {
  expect(faceOf(thing, true)).toMatchObject(expected);
});
