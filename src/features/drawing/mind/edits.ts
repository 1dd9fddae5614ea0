import { HUE } from '@/foundation/ui/colors';
import type { MindData, MindLink, MindNode } from '../records';

export const MIND_COLORS = [HUE.tomato, HUE.sky, HUE.basil, HUE.mustard, HUE.plum, HUE.slate] as const;
export const MAX_NODES = 300;
export const LONGEST_TEXT = 80;

export const newMap = (): MindData => ({
  kind: 'mind',
  w: 1200,
  h: 750,
  nodes: [{ i: 0, x: 600, y: 375, t: 'Big idea', c: MIND_COLORS[0] }],
  links: [],
});

/** A selection outlives an undo, so it may name a bubble that is gone. */
export const nodeOf = (map: MindData, id: number | null | undefined) => map.nodes.find(({ i }) => i === id);

/** The colour that a new bubble starts with: the one after its parent's. */
export function colourAfter(parent: MindNode | undefined): string {
  if (!parent) return MIND_COLORS[1];
  return MIND_COLORS[MIND_COLORS.findIndex((colour) => colour === parent.c) + 1] ?? MIND_COLORS[0];
}

export const nextId = ({ nodes }: MindData): number => Math.max(-1, ...nodes.map(({ i }) => i)) + 1;

/** Adds a bubble, joined to `parent` if that is in the map. */
export function withNode(map: MindData, node: MindNode, parent: number | null): MindData {
  const joinTo = nodeOf(map, parent);
  const links = joinTo ? [...map.links, [joinTo.i, node.i] as const] : map.links;
  return { ...map, nodes: [...map.nodes, node], links };
}

export function withChange(map: MindData, id: number, change: Partial<Omit<MindNode, 'i'>>): MindData {
  return { ...map, nodes: map.nodes.map((node) => (node.i === id ? { ...node, ...change } : node)) };
}

export function withoutNode(map: MindData, id: number): MindData {
  return {
    ...map,
    nodes: map.nodes.filter(({ i }) => i !== id),
    links: map.links.filter((link) => !link.includes(id)),
  };
}

/** Links two bubbles, or unlinks them if they are linked. Returns the same map when nothing changes. */
export function withLinkToggled(map: MindData, from: number, to: number): MindData {
  const joins = (link: MindLink) => link.includes(from) && link.includes(to);
  if (map.links.some(joins)) return { ...map, links: map.links.filter((link) => !joins(link)) };
  return nodeOf(map, from) ? { ...map, links: [...map.links, [from, to]] } : map;
}
