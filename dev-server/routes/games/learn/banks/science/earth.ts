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
      ['🏖️', 'What can you find at the beach?', '🐚 Shells', '⛄ Snowmen|🚂 Trains', 'Waves wash shells up onto the sand.'],
      ['🗺️', 'What is blue on a globe?', '🌊 Water', '🌳 Forests|🏠 Houses', 'There is more water than land.'],
      ['🥫', 'You have an empty can. Where does it go?', '♻️ In the recycling', '🛏️ Under my bed|🏞️ Into the river', 'Old cans are made into new things.'],
      ['🌋', 'What can come out of a volcano?', '🔥 Hot lava', '🍦 Ice cream|🎈 Balloons', 'Lava is melted rock.'],
      ['🌳', 'Where do lots of trees grow close together?', '🌲 In a forest', '🏜️ In a desert|🏊 In a pool', 'A forest is home to many animals.'],
      ['🏫', 'Which way to school keeps the air clean?', '🚲 By bike', '🚗 By car|🚁 By helicopter', 'A bike makes no smoke.'],
      ['⛏️', 'What is under the grass?', '🟫 Soil', '☁️ Clouds|🧀 Cheese', 'Soil is full of roots, worms and little stones.'],
    ],
    sorting: {
      question: 'Is it from nature, or made by people?',
      why: 'Nature was here long before people made anything.',
      groups: [
        ['🌿 Nature', 'Which one is from nature?', '⛰️ Mountain|🌳 Tree|🌊 Ocean|🌋 Volcano|🐚 Shell|🌈 Rainbow'],
        ['🔨 People', 'Which one is made by people?', '🌉 Bridge|🏠 House|🚗 Car|🛣️ Road|🏰 Castle|🚂 Train'],
      ],
    },
    sequences: [
      ['Put them in order, from the smallest to the biggest.', '🏠 House|⛰️ Mountain|🌍 Earth', 'A mountain is huge, but it is only a bump on the Earth.'],
      ['What can happen to an old can? Put them in order.', '🥫 Empty can|♻️ Recycling bin|🚲 New bike', 'The metal is melted, and something new is made from it.'],
    ],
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
      ['⛰️', 'What is the low land between two mountains called?', 'A valley', 'An island|A volcano', 'Rivers often run through valleys.'],
      ['🌱', 'What is soil made of?', 'Bits of rock and old plants', 'Bits of plastic and old toys|Chocolate', 'Worms help to mix it.'],
      ['🗺️', 'What does a map show you?', 'Where places are', 'What time it is|How people feel', 'A map is a picture of a place from above.'],
      ['🐟', 'Where does a river end?', 'In a lake or the sea', 'On top of a mountain|In a cloud', 'All the way, a river runs downhill.'],
      ['🏄', 'What makes waves on the sea?', 'The wind', 'The fish|The boats', 'The harder it blows, the bigger they get.'],
      ['🚿', 'Which one saves water?', 'A short shower', 'A very full bathtub|A dripping faucet', 'A bath can take twice as much water as a short shower.'],
      ['🏔️', 'What is often on top of very high mountains?', 'Snow', 'Palm trees|Sandy beaches', 'It is cold up there, even in summer.'],
    ],
    sorting: {
      question: 'Does it go to recycling or to the compost?',
      why: 'Paper, metal and plastic are recycled. Food and leaves rot into compost.',
      groups: [
        ['♻️ Recycling', 'Which one goes in the recycling?', '📰 Newspaper|🥫 Empty can|🧴 Plastic bottle|📦 Box'],
        ['🌱 Compost', 'Which one goes in the compost, not the recycling?', '🍌 Banana peel|🍎 Apple core|🥚 Eggshell|🍂 Leaves|🥕 Carrot top'],
      ],
    },
    sequences: [
      ['Put them in order, from the least water to the most.', '💧 Drop|💦 Puddle|🛶 Lake|🌊 Ocean', 'The oceans hold nearly all the water on Earth.'],
      ['Put them in order, from the lowest to the highest.', '🐙 Sea floor|🏖️ Beach|⛰️ Mountaintop|🌙 Moon', 'The sea floor is deep under water, and the moon is far above us.'],
    ],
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
      ['🌎', 'What is in the very middle of the Earth?', 'Hot metal', 'A deep, dark lake|An empty cave', 'It is about as hot as the outside of the sun.'],
      ['🏚️', 'What causes most earthquakes?', 'Huge plates of rock slip', 'Big trucks drive over the land|Strong winds blow', 'The Earth’s crust is broken into plates that move slowly.'],
      ['❄️', 'How can water break a rock?', 'It freezes in the cracks', 'It makes the rock too heavy|It turns the rock into sand overnight', 'Ice needs more room than water, so it pushes the crack open.'],
      ['⛽', 'What did coal and oil form from?', 'Ancient living things', 'Melted snow from the mountains|Sand', 'It took millions of years.'],
      ['🌳', 'What happens to the animals when a forest is cut down?', 'They lose their homes', 'They learn to live in the sea|They sleep all year', 'New trees take many years to grow.'],
      ['🚰', 'Where does most drinking water come from?', 'Rivers, lakes and wells', 'The ocean|Plants in the desert', 'Ocean water is too salty to drink.'],
      ['🌺', 'How did the islands of Hawaii form?', 'Volcanoes built them', 'People piled up sand|They broke off from Asia', 'Lava piled up from the sea floor until it rose above the water.'],
    ],
    sorting: {
      question: 'Does it change the land quickly or slowly?',
      why: 'Some changes take minutes, and others take thousands of years.',
      groups: [
        ['⚡ Quickly', 'Which one changes the land quickly?', '🌋 Eruption|🏚️ Earthquake|⛰️ Landslide|🌊 Flood'],
        ['🐌 Slowly', 'Which one changes the land slowly?', '🧊 Glacier|💨 Blowing sand|💧 Dripping water|🌳 Growing roots'],
      ],
    },
    sequences: [
      ['Follow the water downhill. Put them in order.', '🏔️ Mountain snow|💧 Stream|🏞️ River|🌊 Ocean', 'Snow melts into streams, streams join into rivers, and rivers reach the ocean.'],
      ['How does a fossil form? Put them in order.', '🦕 A dinosaur dies|💧 Mud covers it|🧱 The mud turns to rock|⛏️ Someone digs it up', 'It takes millions of years.'],
    ],
  },
};
