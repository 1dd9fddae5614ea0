import type { Drawing, Figure } from './drawings';

interface Fable {
  id: string;
  title: string;
  /** The first page's drawing is the cover too. */
  pages: { text: string; drawing: Drawing }[];
}

const page = (text: string, backdrop: Drawing['backdrop'], ...figures: Figure[]) => ({
  text,
  drawing: { backdrop, figures },
});

/** The library's classics, oldest arrival first. */
// prettier-ignore
export const FABLES: Fable[] = [
  {
    id: 'tortoise',
    title: 'The Tortoise and the Hare',
    pages: [
      page('Hare was the fastest animal in the meadow, and he mentioned it every single day. “I could run round the pond twice,” he told Tortoise, “while you are still putting one foot down.”', 'meadow', ['🐇', 0.68, 0.36], ['🐢', 0.3, 0.3]),
      page('Tortoise finished her mouthful of clover. “Then let us race,” she said. Hare laughed until he had hiccups. But Fox drew a line in the dust, and off they went.', 'meadow', ['🦊', 0.2, 0.22, 0.06], ['🐢', 0.55, 0.22], ['🐇', 0.8, 0.28]),
      page('In no time Hare was over the hill. He looked back and saw nobody at all. “There is time for a little lie-down,” he yawned, and curled up under an oak.', 'golden', ['🌳', 0.4, 0.62], ['🐇', 0.62, 0.22], ['💤', 0.73, 0.13, 0.24]),
      page('Tortoise took a step. Then she took another. She walked past the pond, past the clover, and very quietly past the oak. She never hurried, and she never stopped.', 'golden', ['🌳', 0.8, 0.42, 0.08], ['💤', 0.68, 0.09, 0.16], ['🐢', 0.32, 0.32]),
      page('The sun was going down when the cheering woke Hare up. He ran as he had never run before, with his ears flat out behind him.', 'dusk', ['🐇', 0.45, 0.36, 0.04], ['💨', 0.72, 0.22, 0.04]),
      page('But there sat Tortoise on the far side of the line, eating her supper. “Fast is very nice,” she said kindly. “It is keeping going that gets you there.”', 'dusk', ['🏁', 0.55, 0.26, 0.06], ['🐢', 0.26, 0.32], ['🐇', 0.82, 0.2]),
    ],
  },
  {
    id: 'lion',
    title: 'The Lion and the Mouse',
    pages: [
      page('One hot afternoon, Mouse took a short cut over a warm, furry hill. Halfway across, the hill opened one yellow eye. It was Lion.', 'golden', ['🦁', 0.4, 0.48], ['🐁', 0.76, 0.16]),
      page('Down came a paw as big as a dinner plate. “Please let me go!” squeaked Mouse. “Some day I might be a help to you.”', 'golden', ['🐾', 0.5, 0.3, 0.26], ['🐁', 0.5, 0.22]),
      page('“You? Help me?” It was the best joke Lion had heard all year. He laughed so hard that he lifted his paw, and he waved her home.', 'meadow', ['🦁', 0.7, 0.42], ['🐁', 0.2, 0.15], ['💨', 0.34, 0.1]),
      page('A week later, Lion walked into a hunter’s net. The harder he pulled, the tighter it held. He roared until the leaves shook, and far away two small ears pricked up.', 'forest', ['🌴', 0.15, 0.46], ['🦁', 0.54, 0.38], ['🕸️', 0.54, 0.5, -0.03]),
      page('Mouse came running. She nibbled one rope, and then the next, all through the night, until there was a hole just the size of a lion.', 'dusk', ['🪢', 0.38, 0.34], ['🐁', 0.66, 0.22]),
      page('“I was wrong to laugh,” said Lion. “Nobody is too small to be a big help.” And from then on, Mouse took the short cut whenever she liked.', 'golden', ['🦁', 0.5, 0.44], ['🐁', 0.5, 0.14, 0.41], ['❤️', 0.76, 0.12, 0.34]),
    ],
  },
  {
    id: 'crow',
    title: 'The Crow and the Pitcher',
    pages: [
      page('It had not rained for weeks, and Crow was so thirsty that her caw came out as a creak. At last, behind a farmhouse, she spotted a tall jug.', 'golden', ['🐦‍⬛', 0.68, 0.28, 0.24], ['🏺', 0.34, 0.42]),
      page('There was water in it, right at the bottom. She stretched her neck as far as it would go, but her beak did not reach. She shoved the jug, but it would not tip.', 'golden', ['🏺', 0.45, 0.5], ['🐦‍⬛', 0.62, 0.24, 0.4]),
      page('So Crow did something that is harder than shoving. She stood still and thought. And while she thought, she noticed the pebbles on the path.', 'autumn', ['🐦‍⬛', 0.62, 0.34], ['💡', 0.58, 0.16, 0.4], ['🪨', 0.3, 0.13], ['🪨', 0.18, 0.09, -0.05]),
      page('Plip! went the first pebble. Plop! went the second. With each one the water crept a tiny bit higher. Crow fetched ten, then twenty, then thirty-three.', 'golden', ['🏺', 0.42, 0.42], ['🪨', 0.42, 0.09, 0.46], ['🐦‍⬛', 0.68, 0.26, 0.4]),
      page('And there was the water, cool and shining at the very top. It was the best drink she ever had. When strength won’t do it, a good idea and a little patience often will.', 'meadow', ['🏺', 0.36, 0.42], ['💧', 0.36, 0.12, 0.42], ['🐦‍⬛', 0.66, 0.32], ['🎵', 0.8, 0.1, 0.34]),
    ],
  },
  {
    id: 'ant',
    title: 'The Ant and the Grasshopper',
    pages: [
      page('All summer long Grasshopper played his fiddle in the barley, and all summer long Ant went by with a grain on her back.', 'meadow', ['🦗', 0.66, 0.32], ['🎻', 0.84, 0.18, 0.12], ['🐜', 0.26, 0.2], ['🌾', 0.1, 0.28]),
      page('“Put that down and dance!” he called. “Winter is coming,” puffed Ant. “Winter is ages away,” said Grasshopper, and he began another tune.', 'golden', ['🐜', 0.28, 0.22], ['🦗', 0.66, 0.3], ['🎶', 0.6, 0.16, 0.36]),
      page('But the days grew short, and the leaves came down. Ant carried in one last grain and shut her door.', 'autumn', ['🍂', 0.2, 0.15, 0.4], ['🍁', 0.62, 0.13, 0.5], ['🚪', 0.35, 0.32], ['🐜', 0.58, 0.18]),
      page('Then came the snow. Grasshopper looked under every stalk and found nothing to eat. With chattering knees, he knocked at Ant’s house.', 'snow', ['❄️', 0.2, 0.12, 0.48], ['❄️', 0.58, 0.09, 0.56], ['🚪', 0.3, 0.32], ['🦗', 0.62, 0.26]),
      page('Ant looked at him for a long moment. “Wipe your feet,” she said, “and bring the fiddle.” They had soup and music until spring. And the next summer, they both carried first and danced after.', 'party', ['🐜', 0.24, 0.2], ['🍲', 0.5, 0.26], ['🦗', 0.78, 0.26], ['🎶', 0.5, 0.15, 0.38]),
    ],
  },
];
