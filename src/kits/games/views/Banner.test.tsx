import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { Banner } from './Banner';

test('where a banner wraps, each score stays with its name', () => {
  const banner = renderToStaticMarkup(
    <Banner text="🏆 Ann wins!  Ann 7/10 · Theo 5/10" onAgain={() => {}} />,
  );
  expect(banner).toContain('Ann\u00A07/10 · Theo\u00A05/10');
});
