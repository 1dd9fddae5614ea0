import type { Topic } from './topic';

// prettier-ignore
export const living: Topic = {
  easy: {
    facts: [
      ['🌱', 'What does a plant need to grow?', '💧 Water', '🍭 Candy|🧸 Toys', 'Plants need water, light and air.'],
      ['🌰', 'What can a seed grow into?', '🌻 A plant', '🐶 A puppy|🚗 A car', 'A tiny plant sleeps inside every seed.'],
      ['🐶', 'What do all animals need?', '🍎 Food', '👟 Shoes|📺 A TV', 'Food gives animals energy to move and grow.'],
      ['🌻', 'What gives plants their light?', '☀️ The sun', '🌧️ The rain|💨 The wind', 'Leaves catch the sunlight.'],
      ['📏', 'Which one will grow bigger?', '🐱 A kitten', '⚽ A ball|🥄 A spoon', 'Only living things grow.'],
      ['🌷', 'Nobody waters a flower. What happens?', '🥀 It droops', '🌳 It turns into a tree|🌈 It changes into a rainbow', 'Without water, a plant dries out.'],
      ['👃', 'What do you need to breathe?', '💨 Air', '🧃 Juice|🧦 Socks', 'People and animals breathe air all day and all night.'],
    ],
    sorting: {
      question: 'Is it living or not living?',
      why: 'Living things eat or drink, grow and have young.',
      groups: [
        ['🌱 Living', 'Which one is living?', '🐶 Dog|🌳 Tree|🦋 Butterfly|🌷 Tulip|🐟 Fish|👶 Baby'],
        ['🧱 Not living', 'Which one is not living?', '🚗 Car|⚽ Ball|🧸 Teddy bear|🥄 Spoon|🤖 Robot|🪑 Chair'],
      ],
    },
    sequence: ['How does a tree grow? Put them in order.', '🌰 Seed|🌱 Sprout|🌳 Tree', 'A seed sprouts, and the sprout slowly grows into a tree.'],
  },
  medium: {
    facts: [
      ['🌿', 'Which part of a plant drinks water from the soil?', 'The roots', 'The flower|The leaves', 'Roots reach down and soak up water.'],
      ['🍃', 'Which part of a plant makes its food?', 'The leaves', 'The roots|The seeds', 'Leaves use sunlight to make food.'],
      ['🌷', 'Which part holds a flower up?', 'The stem', 'The petals|The seeds', 'The stem holds the plant up and carries water.'],
      ['🚗', 'A car can move. Why is it not alive?', 'It does not grow or have young', 'It is too big|It is too noisy', 'Moving is not enough: living things also grow.'],
      ['🍎', 'What is inside an apple that can grow into a new tree?', 'Seeds', 'Juice|Peel', 'Fruits keep a plant’s seeds safe.'],
      ['🥕', 'Which part of the plant is a carrot?', 'The root', 'The flower|The leaf', 'A carrot grows under the ground.'],
      ['🌿', 'A plant stands by a window. Which way does it lean?', 'Toward the light', 'Toward the dark|Down to the floor', 'Plants grow toward the light.'],
    ],
    sorting: {
      question: 'Is it a plant or an animal?',
      why: 'Plants make their own food. Animals have to eat.',
      groups: [
        ['🌿 Plant', 'Which one is a plant?', '🌵 Cactus|🌴 Palm|🍀 Clover|🌹 Rose|🌲 Pine|🌾 Wheat'],
        ['🐾 Animal', 'Which one is an animal?', '🐌 Snail|🐜 Ant|🦀 Crab|🐍 Snake|🕷️ Spider|🦉 Owl'],
      ],
    },
    sequence: ['How does an apple come to be? Put them in order.', '🌰 Seed|🌱 Sprout|🌸 Blossom|🍎 Fruit', 'The sprout grows into a tree, the tree blooms, and the blossoms become fruit.'],
  },
  hard: {
    facts: [
      ['🐝', 'What do bees carry from flower to flower?', 'Pollen', 'Soil|Roots', 'Pollen helps flowers make seeds.'],
      ['🌬️', 'How do dandelion seeds travel?', 'The wind blows them', 'They dig tunnels|They swim', 'Each seed has a fluffy parachute.'],
      ['🌳', 'Which gas do plants give off that we need?', 'Oxygen', 'Smoke|Helium', 'Leaves give off oxygen as they make food.'],
      ['🌵', 'How does a cactus live through dry times?', 'It stores water in its stem', 'It walks to a river|It needs no water', 'Its thick stem works like a water bottle.'],
      ['🍂', 'What happens to fallen leaves over time?', 'They rot and become soil', 'They climb back up|They turn to metal', 'Worms and fungi break them down.'],
      ['🐿️', 'How do squirrels help oak trees?', 'They bury acorns', 'They water the roots|They polish the leaves', 'Forgotten acorns grow into new trees.'],
      ['🌲', 'What can the rings in a tree trunk tell you?', 'How old the tree is', 'What time it is|How many birds live there', 'A tree adds one ring each year.'],
    ],
    sorting: {
      question: 'Which part of the plant do we eat?',
      why: 'Fruits hold seeds, roots grow underground, and leaves catch the light.',
      groups: [
        ['🌳 Fruit', 'Which one is a fruit, with seeds inside?', '🍅 Tomato|🍎 Apple|🍉 Watermelon|🍐 Pear'],
        ['⛏️ Root', 'Which one is a root?', '🥕 Carrot|🍠 Sweet potato'],
        ['🍃 Leaf', 'Which one is a leaf?', '🥬 Lettuce|🌿 Basil'],
      ],
    },
    sequence: ['Make a food chain. Start with where the energy comes from.', '☀️ Sun|🌿 Grass|🐰 Rabbit|🦊 Fox', 'Grass uses sunlight, the rabbit eats grass, and the fox eats the rabbit.'],
  },
};
