import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { Chip } from '@/foundation/ui/Chip';
import { applyTheme } from '@/foundation/ui/theme';
import { EventPill } from './EventPill';

test('a lit chip without its own colour can be read in the dark', () => {
  applyTheme(true);
  const html = renderToStaticMarkup(<Chip label="Everyone" on />);
  expect(html).toContain('background-color:rgba(243,233,221,1.00)');
  expect(html).toMatch(/color:rgba\(30,25,21,1\.00\)[^>]*>Everyone/);
});

test('an event’s pill reads its time, marks and known people, in its first person’s colour', () => {
  const html = renderToStaticMarkup(
    <EventPill
      e={{
        id: 'e1',
        layer: 'family',
        title: 'Soccer',
        allDay: false,
        start: '2026-12-20T17:00',
        end: '2026-12-20T18:00',
        remind: 10,
        repeat: { freq: 'weekly', interval: 1 },
        people: ['gone', 'theo'],
        pending: true,
      }}
      day="2026-12-20"
      people={new Map([['theo', { id: 'theo', name: 'Theo', color: '#010203' }]])}
    />,
  );
  expect(html.replaceAll('</div>', '|').replace(/<[^>]*>/g, '')).toBe(
    '5pm Soccer\u00a0🔔\u00a0🔁|Theo|⏳ not synced yet|||',
  );
  expect(html).toContain('border-left-color:rgba(1,2,3,1.00)');
});
