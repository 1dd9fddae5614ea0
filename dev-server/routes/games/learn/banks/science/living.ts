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
      ['🌼', 'Where do most plants grow?', '🟫 In soil', '☁️ In a cloud|🧺 In a basket', 'Soil holds a plant’s roots, and has water for them.'],
      ['🐦', 'Where does a robin lay its eggs?', '🌳 In a nest', '🛏️ In a bed|👢 In a boot', 'A nest keeps the eggs safe and warm.'],
      ['🍼', 'Which one can have babies?', '🐈 A cat', '🚲 A bike|🥾 A boot', 'Only living things have young.'],
      ['🐛', 'What do caterpillars eat?', '🍃 Leaves', '🧱 Bricks|🧦 Socks', 'They munch leaves all day long, and grow fast.'],
      ['🥵', 'It has not rained for weeks. What does the garden need?', '💧 Water', '🧂 Salt|🎨 Paint', 'Thirsty plants droop until they get water.'],
      ['👣', 'What can most animals do that plants can’t?', '🏃 Walk around', '🌱 Grow bigger|💧 Take in water', 'A plant stays where its roots are.'],
      ['🌿', 'Which one grows on a plant?', '🍓 A strawberry', '🧀 A piece of cheese|🥚 An egg', 'Strawberries grow on small green plants.'],
    ],
    sorting: {
      question: 'Is it living or not living?',
      why: 'Living things eat or drink, grow and have young.',
      groups: [
        ['🌱 Living', 'Which one is living?', '🐶 Dog|🌳 Tree|🦋 Butterfly|🌷 Tulip|🐟 Fish|👶 Baby'],
        ['🧱 Not living', 'Which one is not living?', '🚗 Car|⚽ Ball|🧸 Teddy bear|🥄 Spoon|🤖 Robot|🪑 Chair'],
      ],
    },
    sequences: [
      ['How does a tree grow? Put them in order.', '🌰 Seed|🌱 Sprout|🌳 Tree', 'A seed sprouts, and the sprout slowly grows into a tree.'],
      ['How does a pumpkin come to be? Put them in order.', '🌱 Sprout|🌼 Flower|🎃 Pumpkin', 'The flower fades, and a pumpkin grows in its place.'],
    ],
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
      ['🌸', 'Which part of a plant makes its seeds?', 'The flower', 'The roots|The stem', 'When a flower has bloomed, seeds grow inside it.'],
      ['🌰', 'What does a seed need to sprout?', 'Water and warmth', 'Music and paint|Salt and ice', 'A seed waits until it is wet and warm enough.'],
      ['🦔', 'Where do animals get their energy?', 'From food', 'From the soil|From sleeping in the sun', 'Plants make their own food. Animals have to eat theirs.'],
      ['🏡', 'What do animals need besides food, water and air?', 'A safe place to live', 'A name and a collar|A pair of warm boots', 'A safe place to live is called shelter.'],
      ['🌬️', 'Why does a plant make so many seeds?', 'Only a few will grow', 'It likes to count them|Seeds are very heavy', 'Many seeds are eaten, or land where they can’t grow.'],
      ['🤖', 'What can a kitten do that a robot can’t?', 'Grow up', 'Make a noise|Move its legs', 'A robot stays the size that it was built.'],
      ['⛄', 'Which tree stays green all winter?', 'A pine tree', 'A maple tree|An apple tree', 'Pine needles can stand the cold.'],
    ],
    sorting: {
      question: 'Is it a plant or an animal?',
      why: 'Plants make their own food. Animals have to eat.',
      groups: [
        ['🌿 Plant', 'Which one is a plant?', '🌵 Cactus|🌴 Palm|🍀 Clover|🌹 Rose|🌲 Pine|🌾 Wheat'],
        ['🐾 Animal', 'Which one is an animal?', '🐌 Snail|🐜 Ant|🦀 Crab|🐍 Snake|🕷️ Spider|🦉 Owl'],
      ],
    },
    sequences: [
      ['How does an apple come to be? Put them in order.', '🌰 Seed|🌱 Sprout|🌸 Blossom|🍎 Fruit', 'The sprout grows into a tree, the tree blooms, and the blossoms become fruit.'],
      ['How do you grow a bean? Put them in order.', '⛏️ Dig a hole|🌰 Drop in the seed|💧 Water it|🌱 See it sprout', 'The seed needs soil and water before it can sprout.'],
    ],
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
      ['🍄', 'Is a mushroom a plant?', 'No, it is a fungus', 'No, it is a kind of animal|Yes, because it grows in the woods', 'A fungus can’t make its own food from light.'],
      ['🌞', 'What do leaves need to make food?', 'Light, air and water', 'Milk, sugar and honey|Only soil', 'Leaves turn them into sugar.'],
      ['🦋', 'Why do many flowers smell sweet?', 'To call insects', 'To keep the rain away|To stay warm at night', 'Insects come for the nectar, and carry pollen along.'],
      ['🥥', 'How can a coconut get to another island?', 'It floats there', 'A squirrel carries it|It rolls along the sea floor', 'Its light, waterproof husk works like a boat.'],
      ['🐇', 'The grass in a field dries up. What happens to the rabbits?', 'They have less to eat', 'They start to hunt foxes|They turn green', 'Each link of a food chain needs the one before it.'],
      ['🍁', 'What do we call living things that break down dead leaves?', 'Decomposers', 'Hibernators|Plant eaters', 'Worms, fungi and bacteria are decomposers.'],
      ['🌱', 'Why do seedlings stay small in a crowded pot?', 'They share the light and water', 'They are afraid of the dark|They keep each other awake', 'Each plant needs enough room of its own.'],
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
    sequences: [
      ['Make a food chain. Start with where the energy comes from.', '☀️ Sun|🌿 Grass|🐰 Rabbit|🦊 Fox', 'Grass uses sunlight, the rabbit eats grass, and the fox eats the rabbit.'],
      ['Make a food chain in the sea. Start with the one that needs only light and water.', '🌿 Seaweed|🐌 Sea snail|🦀 Crab|🐙 Octopus', 'The snail eats seaweed, the crab eats the snail, and the octopus eats the crab.'],
    ],
  },
};
