import { expect, test } from 'vitest';
import { withArticle } from './words';

test.each(['a cat', 'an apple', 'an electrician', 'an umbrella', 'a unicorn', 'a 7', 'an 8'])(
  '%s',
  (said) => {
    expect(withArticle(said.replace(/^an? /, ''))).toBe(said);
  },
);
