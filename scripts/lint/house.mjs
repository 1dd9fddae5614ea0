import fs from 'node:fs';

/** Smaller numbers are the sizes of things, not of windows. */
const NARROWEST_WINDOW = 300;

/** Each colour of colors.ts with its name. Plain Node can't import TypeScript, so the file is read as text. */
function namedColors() {
  const source = fs.readFileSync(new URL('../../src/foundation/ui/colors.ts', import.meta.url), 'utf8');
  return new Map([...source.matchAll(/(\w+): '(#\w+)'/g)].map(([, name, hex]) => [hex, name]));
}

const COLORS = namedColors();

const namedColor = {
  create: (context) => ({
    Literal(node) {
      const name = typeof node.value === 'string' && COLORS.get(node.value.toUpperCase());
      if (name) context.report({ node, message: `This colour is "${name}" in foundation/ui/colors.ts.` });
    },
  }),
};

const isWidth = (node) => /width$/i.test(node.name ?? node.property?.name ?? '');

const namedWidth = {
  create: (context) => ({
    BinaryExpression(node) {
      const compares = ['<', '<=', '>', '>='].includes(node.operator);
      if (compares && isWidth(node.left) && node.right.value >= NARROWEST_WINDOW) {
        context.report({ node, message: 'Take this width from WIDTH in foundation/ui/widths.ts.' });
      }
    },
  }),
};

export default {
  meta: { name: 'house' },
  rules: { 'named-color': namedColor, 'named-width': namedWidth },
};
