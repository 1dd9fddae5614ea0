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
      ['🛷', 'Your friend sits on a sled. How do you get it moving?', '👉 Push it', '👀 Look at it|🎤 Sing to it', 'Things start to move when you push or pull them.'],
      ['🤸', 'Which one bounces?', '🏀 A basketball', '🥚 An egg|🧦 A sock', 'A ball full of air springs back.'],
      ['⚽', 'Where does a ball roll by itself?', '⛰️ Down a hill', '🧗 Up a hill|🛋️ Onto the couch', 'The Earth pulls it down.'],
      ['🔊', 'Which one is loud?', '🚒 A fire truck', '🐌 A snail|🛏️ A pillow', 'Its siren tells everybody to make way.'],
      ['🧲', 'What sticks to a magnet?', '📎 A paper clip', '🍌 A banana|🧸 A teddy bear', 'Paper clips are made of steel.'],
      ['✊', 'Which one is hard?', '🔨 A hammer', '🍞 A slice of bread|🧦 A sock', 'You can’t squish a hammer.'],
      ['🌑', 'It is dark in your room. What helps you see?', '🔦 A flashlight', '🥄 A spoon|🧢 A baseball cap', 'You need light to see.'],
    ],
    sorting: {
      question: 'Does it float or sink?',
      why: 'Things that are light for their size float.',
      groups: [
        ['🌊 Floats', 'Which one floats?', '🦆 Rubber duck|⛵ Boat|🍂 Leaf|🏀 Basketball|🍎 Apple|🧊 Ice'],
        ['⬇️ Sinks', 'Which one sinks?', '🔑 Key|⚓ Anchor|🔨 Hammer|🧱 Brick|🔩 Bolt|💍 Ring'],
      ],
    },
    sequences: [
      ['Put them in order, from the slowest to the fastest.', '🐌 Snail|🚲 Bike|🚀 Rocket', 'A snail creeps, a bike rolls along, and a rocket zooms.'],
      ['Put them in order, from the lightest to the heaviest.', '🎈 Balloon|📕 Book|🚗 Car', 'You can lift a balloon with one finger, but nobody lifts a car.'],
    ],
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
      ['🚲', 'You stop pedaling on a flat road. What happens?', 'The bike slows down', 'The bike goes faster|The bike rolls on forever', 'The tires rub on the road, and the air pushes back.'],
      ['🥁', 'How can you make a drum louder?', 'Hit it harder', 'Hit it more softly|Paint it bright red', 'A bigger hit makes it shake more.'],
      ['🧊', 'How do you turn ice back into water?', 'Warm it up', 'Cut it in half|Put it in the freezer', 'Ice melts when it gets warm.'],
      ['🧦', 'Where can you slide best in your socks?', 'On a smooth floor', 'On a thick, fluffy rug|On the grass', 'Smooth things slide easily.'],
      ['👧', 'What does a mirror do with light?', 'It bounces it back', 'It soaks it up|It turns it into sound', 'That is why you can see yourself.'],
      ['⚖️', 'Which end of a seesaw goes down?', 'The heavier one', 'The lighter one|The one in the shade', 'The Earth pulls more on heavy things.'],
      ['🥄', 'Why does a metal spoon get hot in the soup?', 'Heat moves into it', 'Soup makes metal melt|Metal makes its own heat', 'Heat moves from hot things to colder ones.'],
    ],
    sorting: {
      question: 'Is it a solid or a liquid?',
      why: 'A solid keeps its shape. A liquid can be poured.',
      groups: [
        ['📦 Solid', 'Which one is a solid?', '🧊 Ice|🧱 Brick|✏️ Pencil|🔑 Key|🍪 Cookie'],
        ['🚰 Liquid', 'Which one is a liquid?', '💧 Water|🥛 Milk|🧃 Juice|🍵 Tea|🍯 Honey'],
      ],
    },
    sequences: [
      ['Water gets hotter and hotter. Put them in order.', '🧊 Ice|💧 Water|♨️ Steam', 'Ice melts into water, and water boils into steam.'],
      ['Put them in order, from the quietest to the loudest.', '🤫 Whisper|🗣️ Talking|📣 Shouting|🚀 Rocket', 'The louder a sound is, the more it shakes the air.'],
    ],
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
      ['👻', 'Which of these can pull without touching?', 'A magnet', 'A rubber band|A fishing line', 'A magnet pulls steel even through paper.'],
      ['🚀', 'Why is there no sound in space?', 'There is no air', 'It is too dark|It is too cold', 'Sound has to travel through something, such as air or water.'],
      ['⚡', 'Which of these is the fastest?', 'Light', 'Sound|A jet', 'Light gets here from the sun in about 8 minutes.'],
      ['🧳', 'What makes a heavy suitcase easier to pull?', 'Wheels', 'A bow|Stickers', 'Wheels roll, so there is less friction.'],
      ['🔋', 'What does a battery give a toy?', 'Energy', 'Gravity|Air', 'The toy turns it into light, sound or movement.'],
      ['🥛', 'You pour water from a wide bowl into a tall glass. How much is there now?', 'Just as much as before', 'More, because it is taller|Less, because it is thinner', 'Only its shape has changed.'],
      ['🚚', 'Why do movers use a ramp?', 'They need a smaller push', 'The boxes weigh less on it|It makes the truck lighter', 'The way is longer, but the push is smaller than lifting.'],
    ],
    sorting: {
      question: 'Does a magnet pull it?',
      why: 'Magnets pull things made of iron or steel.',
      groups: [
        ['🧲 Pulls it', 'Which one does a magnet pull?', '📎 Paper clip|🔩 Steel bolt|🧷 Safety pin|⛓️ Iron chain'],
        ['🚫 Does not', 'Which one does a magnet not pull?', '🍂 Leaf|🧦 Sock|📄 Paper|🖍️ Crayon|🎈 Balloon'],
      ],
    },
    sequences: [
      ['Put them in order, from the easiest to push to the hardest.', '🎈 Balloon|🛒 Cart|🚗 Car|🚂 Train', 'The heavier it is, the bigger the push it needs.'],
      ['How does a flashlight help you see? Put them in order.', '👆 Press the switch|🔋 Electricity flows|💡 The bulb glows|👀 You can see', 'The switch lets electricity flow from the battery to the bulb.'],
    ],
  },
};
