import type { Topic } from './topic';

// prettier-ignore
export const forces: Topic = {
  easy: {
    facts: [
      ['⚽', 'You kick a ball. Is that a push or a pull?', '👉 A push', '🤏 A pull', 'A push moves something away from you.'],
      ['🗄️', 'You open a drawer. Is that a push or a pull?', '🤏 A pull', '👉 A push', 'A pull moves something toward you.'],
      ['🏞️', 'Which one rolls?', '⚽ A ball', '📦 A box|📕 A book', 'Round things roll.'],
      ['🧊', 'What happens to ice in the sun?', '💧 It melts', '🌱 It grows|🎈 It flies', 'Warmth turns ice into water.'],
      ['✋', 'Which one is soft?', '🧸 Teddy bear', '🧱 Brick|🔨 Hammer', 'Soft things squish when you press them.'],
      ['🏋️', 'Which one is hardest to push?', '🚚 A truck', '🎈 A balloon|⚽ A ball', 'Heavy things need a bigger push.'],
      ['🍎', 'You let go of an apple. Which way does it go?', '⬇️ Down', '⬆️ Up|➡️ Sideways', 'The Earth pulls everything down.'],
    ],
    sorting: {
      question: 'Does it float or sink?',
      why: 'Things that are light for their size float.',
      groups: [
        ['🌊 Floats', 'Which one floats?', '🦆 Rubber duck|⛵ Boat|🍂 Leaf|🏀 Basketball|🍎 Apple|🧊 Ice'],
        ['⬇️ Sinks', 'Which one sinks?', '🔑 Key|⚓ Anchor|🔨 Hammer|🧱 Brick|🔩 Bolt|💍 Ring'],
      ],
    },
    sequence: ['Put them in order, from the slowest to the fastest.', '🐌 Snail|🚲 Bike|🚀 Rocket', 'A snail creeps, a bike rolls along, and a rocket zooms.'],
  },
  medium: {
    facts: [
      ['🛒', 'What happens when you push a cart harder?', 'It goes faster', 'It goes slower|It gets smaller', 'A bigger push makes a bigger change.'],
      ['❄️', 'What does water turn into when it freezes?', '🧊 Ice', '♨️ Steam|🥛 Milk', 'Ice is solid water.'],
      ['🎸', 'What does a string do to make a sound?', 'It shakes very fast', 'It melts|It holds still', 'That shaking is called vibrating.'],
      ['🔦', 'What can light shine through?', 'A glass window', 'A brick wall|A wooden door', 'Glass is clear.'],
      ['👤', 'What makes a shadow?', 'Something blocks the light', 'Something gets wet|Something makes a noise', 'Light can’t get through you, so it is dark behind you.'],
      ['🎈', 'What is inside a blown-up balloon?', 'A gas', 'A solid|A liquid', 'Air is a gas.'],
      ['🎳', 'A ball hits the pins. Why do they fall?', 'The ball pushes them', 'The ball pulls them|They are sleepy', 'Things push each other when they bump.'],
    ],
    sorting: {
      question: 'Is it a solid or a liquid?',
      why: 'A solid keeps its shape. A liquid can be poured.',
      groups: [
        ['📦 Solid', 'Which one is a solid?', '🧊 Ice|🧱 Brick|✏️ Pencil|🔑 Key|🍪 Cookie'],
        ['🚰 Liquid', 'Which one is a liquid?', '💧 Water|🥛 Milk|🧃 Juice|🍵 Tea|🍯 Honey'],
      ],
    },
    sequence: ['Water gets hotter and hotter. Put them in order.', '🧊 Ice|💧 Water|♨️ Steam', 'Ice melts into water, and water boils into steam.'],
  },
  hard: {
    facts: [
      ['🍏', 'Which force pulls things toward the ground?', 'Gravity', 'Friction|Electricity', 'Gravity keeps your feet on the floor.'],
      ['🚲', 'Which force slows a bike when you brake?', 'Friction', 'Gravity|Magnetism', 'Friction comes from things rubbing together.'],
      ['🏎️', 'Where will a toy car roll farthest?', 'On a smooth floor', 'On thick carpet|On sand', 'A smooth floor has the least friction.'],
      ['🔁', 'Which change can be undone?', 'Melting ice', 'Baking a cake|Burning paper', 'You can freeze the water again.'],
      ['🧲', 'Two magnets meet, north end to north end. What happens?', 'They push apart', 'They stick together|They melt', 'Ends that are alike push each other away.'],
      ['⚖️', 'Two teams pull a rope, and both pull equally hard. What happens?', 'The rope stays put', 'The rope goes left|The rope goes right', 'The two pulls are balanced.'],
      ['🧥', 'What is best for making a raincoat?', 'Plastic', 'Paper|Cotton balls', 'Water can’t soak through plastic.'],
    ],
    sorting: {
      question: 'Does a magnet pull it?',
      why: 'Magnets pull things made of iron or steel.',
      groups: [
        ['🧲 Pulls it', 'Which one does a magnet pull?', '📎 Paper clip|🔩 Steel bolt|🧷 Safety pin|⛓️ Iron chain'],
        ['🚫 Does not', 'Which one does a magnet not pull?', '🍂 Leaf|🧦 Sock|📄 Paper|🖍️ Crayon|🎈 Balloon'],
      ],
    },
    sequence: ['Put them in order, from the easiest to push to the hardest.', '🎈 Balloon|🛒 Cart|🚗 Car|🚂 Train', 'The heavier it is, the bigger the push it needs.'],
  },
};
