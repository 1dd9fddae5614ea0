import type { Topic } from './topic';

// prettier-ignore
export const earth: Topic = {
  easy: {
    facts: [
      ['🚀', 'Which planet do we live on?', '🌍 Earth', '🔴 Mars|🪐 Saturn', 'Earth is our home.'],
      ['🌍', 'What shape is the Earth?', '⚽ Round like a ball', '📦 Square like a box|🥞 Flat like a pancake', 'From space it looks like a blue ball.'],
      ['🧗', 'Which one is very high?', '⛰️ A mountain', '🏖️ A beach|🌾 A field', 'Mountains reach up to the clouds.'],
      ['🍬', 'Where does a candy wrapper go?', '🗑️ In the trash', '🌊 In the ocean|🌳 On the grass', 'Litter can hurt animals.'],
      ['💡', 'You leave a room. What helps the Earth?', 'Turning off the light', 'Leaving the TV on|Opening the fridge', 'That saves energy.'],
      ['🐪', 'Which place is hot, dry and sandy?', '🏜️ A desert', '🌲 A forest|🌊 An ocean', 'It hardly ever rains in a desert.'],
      ['🚰', 'What should the faucet do while you brush your teeth?', 'Stay off', 'Run fast|Drip and drip', 'That saves water.'],
    ],
    sorting: {
      question: 'Is it from nature, or made by people?',
      why: 'Nature was here long before people made anything.',
      groups: [
        ['🌿 Nature', 'Which one is from nature?', '⛰️ Mountain|🌳 Tree|🌊 Ocean|🌋 Volcano|🐚 Shell|🌈 Rainbow'],
        ['🔨 People', 'Which one is made by people?', '🌉 Bridge|🏠 House|🚗 Car|🛣️ Road|🏰 Castle|🚂 Train'],
      ],
    },
    sequence: ['Put them in order, from the smallest to the biggest.', '🏠 House|⛰️ Mountain|🌍 Earth', 'A mountain is huge, but it is only a bump on the Earth.'],
  },
  medium: {
    facts: [
      ['🌍', 'What covers most of the Earth?', '🌊 Water', '🏜️ Sand|🌲 Forest', 'That is why it looks blue from space.'],
      ['🏝️', 'What is land with water all around it?', 'An island', 'A valley|A lake', 'You need a boat or a bridge to get to an island.'],
      ['🛶', 'What is water with land all around it?', 'A lake', 'A hill|An island', 'Most lakes hold fresh water.'],
      ['🌊', 'How does ocean water taste?', 'Salty', 'Sweet|Minty', 'It is too salty to drink.'],
      ['🏞️', 'Which way does a river flow?', 'Downhill', 'Uphill|Straight up', 'Water always runs to lower ground.'],
      ['♻️', 'What does recycling mean?', 'Making old things into new ones', 'Riding a bike twice|Hiding the trash', 'Old cans and paper can be used again.'],
      ['🌳', 'What is paper made from?', 'Trees', 'Rocks|Sand', 'Using both sides of a page saves trees.'],
    ],
    sorting: {
      question: 'Does it go to recycling or to the compost?',
      why: 'Paper, metal and plastic are recycled. Food and leaves rot into compost.',
      groups: [
        ['♻️ Recycling', 'Which one goes in the recycling?', '📰 Newspaper|🥫 Empty can|🧴 Plastic bottle|📦 Box'],
        ['🌱 Compost', 'Which one goes in the compost, not the recycling?', '🍌 Banana peel|🍎 Apple core|🥚 Eggshell|🍂 Leaves|🥕 Carrot top'],
      ],
    },
    sequence: ['Put them in order, from the least water to the most.', '💧 Drop|💦 Puddle|🛶 Lake|🌊 Ocean', 'The oceans hold nearly all the water on Earth.'],
  },
  hard: {
    facts: [
      ['🌋', 'What flows out of a volcano?', 'Lava', 'Snow|Oil', 'Lava is rock so hot that it has melted.'],
      ['🏔️', 'What is a glacier?', 'A slow river of ice', 'A deep cave|A warm spring', 'Glaciers creep downhill and carve valleys.'],
      ['🏜️', 'What carved the Grand Canyon?', 'A river', 'A bulldozer|A tornado', 'Water wore the rock away over millions of years.'],
      ['🦕', 'What is a fossil?', 'A trace of life from long ago', 'A kind of cloud|A new plant', 'Fossils tell us about the dinosaurs.'],
      ['🏖️', 'What is most sand made of?', 'Tiny bits of rock and shell', 'Sugar|Dried raindrops', 'Waves grind them smaller and smaller.'],
      ['🌬️', 'Which energy will never run out?', 'Wind', 'Coal|Oil', 'The wind keeps blowing, however much we use it.'],
      ['🌱', 'How do roots help a hillside?', 'They hold the soil in place', 'They make it rain|They melt the rocks', 'Without plants, rain washes the soil away.'],
    ],
    sorting: {
      question: 'Does it change the land quickly or slowly?',
      why: 'Some changes take minutes, and others take thousands of years.',
      groups: [
        ['⚡ Quickly', 'Which one changes the land quickly?', '🌋 Eruption|🏚️ Earthquake|⛰️ Landslide|🌊 Flood'],
        ['🐌 Slowly', 'Which one changes the land slowly?', '🧊 Glacier|💨 Blowing sand|💧 Dripping water|🌳 Growing roots'],
      ],
    },
    sequence: ['Follow the water downhill. Put them in order.', '🏔️ Mountain snow|💧 Stream|🏞️ River|🌊 Ocean', 'Snow melts into streams, streams join into rivers, and rivers reach the ocean.'],
  },
};
