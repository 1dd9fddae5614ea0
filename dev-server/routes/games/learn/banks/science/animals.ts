import type { Topic } from './topic';

// prettier-ignore
export const animals: Topic = {
  easy: {
    facts: [
      ['🐕', 'What is a baby dog called?', 'A puppy', 'A kitten|A calf', 'Puppies grow up to be dogs.'],
      ['🐈', 'What is a baby cat called?', 'A kitten', 'A chick|A lamb', 'Kittens grow up to be cats.'],
      ['🥚', 'Who hatches from an egg?', '🐤 A chick', '🐶 A puppy|🐷 A piglet', 'Birds lay eggs.'],
      ['🥛', 'Which animal gives us milk?', '🐄 Cow', '🐔 Hen|🐸 Frog', 'Most of the milk we drink comes from cows.'],
      ['☁️', 'Which animal can fly?', '🦅 Eagle', '🐢 Turtle|🐘 Elephant', 'An eagle has big, strong wings.'],
      ['🍯', 'Who makes honey?', '🐝 Bees', '🐜 Ants|🐻 Bears', 'Bees make honey from the sweet juice of flowers.'],
      ['🧶', 'Which animal gives us wool?', '🐑 Sheep', '🐖 Pig|🦆 Duck', 'A sheep’s woolly coat grows back after each haircut.'],
      ['🐄', 'What is a baby cow called?', 'A calf', 'A puppy|A duckling', 'Calves grow up to be cows and bulls.'],
      ['🤸', 'Which animal hops?', '🦘 Kangaroo', '🐍 Snake|🐌 Snail', 'A kangaroo hops on its strong back legs.'],
      ['👃', 'Which animal has a trunk?', '🐘 Elephant', '🐖 Pig|🐴 Horse', 'An elephant smells and grabs things with its trunk.'],
      ['📏', 'Which animal has the longest neck?', '🦒 Giraffe', '🐢 Turtle|🐈 Cat', 'Giraffes eat leaves from the tops of trees.'],
      ['🏡', 'Which animal is a good pet?', '🐹 Hamster', '🦁 Lion|🐊 Crocodile', 'Wild animals belong in the wild.'],
      ['🕸️', 'Who spins a web?', '🕷️ A spider', '🐝 A bee|🐞 A ladybug', 'The web catches the spider’s dinner.'],
      ['🐾', 'How many legs does a dog have?', '4', '2|6|8', 'It has two in front and two in back.'],
    ],
    sorting: {
      question: 'Does it live in the ocean or on land?',
      why: 'Ocean animals are made for swimming.',
      groups: [
        ['🌊 Ocean', 'Which one lives in the ocean?', '🐳 Whale|🐙 Octopus|🦈 Shark|🐬 Dolphin|🦑 Squid|🦞 Lobster'],
        ['🌳 Land', 'Which one lives on land?', '🦁 Lion|🐘 Elephant|🦒 Giraffe|🐰 Rabbit|🐴 Horse|🐒 Monkey'],
      ],
    },
    sequences: [
      ['How does a hen grow up? Put them in order.', '🥚 Egg|🐤 Chick|🐔 Hen', 'A chick hatches from the egg and grows into a hen.'],
      ['Put them in order, from the smallest to the biggest.', '🐭 Mouse|🐕 Dog|🐘 Elephant', 'A mouse fits in your hand, and an elephant is bigger than a car.'],
    ],
  },
  medium: {
    facts: [
      ['🐸', 'What is a baby frog called?', 'A tadpole', 'A cub|A caterpillar', 'Tadpoles swim first and grow legs later.'],
      ['🐟', 'What do fish breathe with?', 'Gills', 'Fins|Scales', 'Gills take oxygen from the water.'],
      ['🐜', 'How many legs does an insect have?', '6', '4|8|10', 'Every insect has six legs.'],
      ['🏜️', 'Which animal is made for the desert?', '🐪 Camel', '🐧 Penguin|🐸 Frog', 'A camel can go many days without drinking.'],
      ['🐻', 'What do many bears do in winter?', 'Sleep in a den', 'Fly south|Build a nest in a tree', 'Their long winter rest is called hibernation.'],
      ['🐢', 'What keeps a turtle safe?', 'Its shell', 'Its speed|Its roar', 'A turtle can pull in under its hard shell.'],
      ['🌙', 'Which animal hunts at night?', '🦉 Owl', '🐓 Rooster|🦋 Butterfly', 'Owls see and hear very well in the dark.'],
      ['🏊', 'Which bird can swim but not fly?', '🐧 Penguin', '🦅 Eagle|🦉 Owl', 'Penguins use their wings as flippers.'],
      ['🌼', 'What do bees drink from flowers?', 'Nectar', 'Dew|Rain', 'Bees turn nectar into honey.'],
      ['🦇', 'How does a bat rest?', 'Hanging upside down', 'Standing on one leg|Floating on a pond', 'Its feet hold on tight, even while it sleeps.'],
      ['🦆', 'What helps a duck to swim?', 'Webbed feet', 'Sharp claws|A long, thin neck', 'Webbed feet push the water like paddles.'],
      ['🐿️', 'Why do squirrels hide nuts in the fall?', 'To eat them in winter', 'To play a trick on the birds|To keep them clean', 'Food is hard to find under the snow.'],
      ['🔍', 'Which animal is a reptile?', '🦎 Lizard', '🐸 Frog|🐭 Mouse', 'Reptiles have dry, scaly skin.'],
      ['🐘', 'What are an elephant’s tusks?', 'Long teeth', 'Curved horns|Hard noses', 'Elephants dig and lift things with their tusks.'],
    ],
    sorting: {
      question: 'What covers its body?',
      why: 'Birds have feathers, mammals have fur, and fish and reptiles have scales.',
      groups: [
        ['🐾 Fur', 'Which one has fur?', '🐱 Cat|🐻 Bear|🦊 Fox|🐰 Rabbit'],
        ['🐦 Feathers', 'Which one has feathers?', '🦆 Duck|🦉 Owl|🐧 Penguin|🦜 Parrot'],
        ['🐠 Scales', 'Which one is covered in scales?', '🐍 Snake|🐟 Fish|🦎 Lizard'],
      ],
    },
    sequences: [
      ['How does a butterfly grow up? Put them in order.', '🥚 Egg|🐛 Caterpillar|💤 Chrysalis|🦋 Butterfly', 'The caterpillar rests in a chrysalis and comes out as a butterfly.'],
      ['How does a frog grow up? Put them in order.', '🥚 Egg|💧 Tadpole|🦵 Tadpole with legs|🐸 Frog', 'A tadpole grows legs, loses its tail, and hops out of the pond.'],
    ],
  },
  hard: {
    facts: [
      ['🌊', 'Which sea animal is a mammal?', '🐬 Dolphin', '🦈 Shark|🐙 Octopus', 'Dolphins breathe air and drink their mother’s milk.'],
      ['🦎', 'What is it called when an animal blends in?', 'Camouflage', 'Migration|Hibernation', 'Camouflage makes an animal hard to see.'],
      ['🦢', 'Why do many birds fly south in the fall?', 'To find food and warmth', 'To find snow|To lose their feathers', 'Their long trip is called migration.'],
      ['🕷️', 'Why is a spider not an insect?', 'It has eight legs', 'It is too small|It has no eyes', 'Insects have six legs.'],
      ['🐸', 'Which kind of animal starts life in water and then moves to land?', 'An amphibian', 'A bird|A mammal', 'Frogs and toads are amphibians.'],
      ['🏞️', 'What is a habitat?', 'The place where an animal lives', 'An animal’s favorite trick|A kind of food', 'A habitat has the food, water and shelter that an animal needs.'],
      ['❄️', 'What keeps a seal warm in icy water?', 'A thick layer of fat', 'Feathers|A shell', 'The fat is called blubber.'],
      ['🦈', 'What is a shark?', 'A fish', 'A kind of whale|A kind of dolphin', 'It breathes with gills. Whales and dolphins breathe air.'],
      ['🦓', 'What do we call an animal that is hunted by others?', 'Prey', 'A predator|A carnivore', 'A zebra is a lion’s prey.'],
      ['🐦', 'What do birds have that no other animal has today?', 'Feathers', 'Wings and eggs|Two legs and a beak', 'Bats have wings, and turtles have beaks and lay eggs.'],
      ['🐋', 'Why does a whale come up to the surface?', 'To breathe', 'To dry its skin|To look at the boats', 'Whales are mammals, so they need air.'],
      ['🐜', 'What are the three parts of an insect’s body?', 'Head, thorax and abdomen', 'Arms, legs and tail|Shell, fins and gills', 'Its legs are on the middle part, the thorax.'],
      ['🐫', 'What is inside a camel’s hump?', 'Fat', 'Cold water|A second stomach', 'The camel lives on that fat when food is hard to find.'],
      ['🦝', 'What does “nocturnal” mean?', 'Awake at night', 'Afraid of the dark|Asleep all winter', 'Owls, bats and raccoons are nocturnal.'],
    ],
    sorting: {
      question: 'Does it eat plants or meat?',
      why: 'Plant eaters are herbivores, and meat eaters are carnivores.',
      groups: [
        ['🌿 Plants', 'Which one eats plants?', '🐄 Cow|🦒 Giraffe|🐰 Rabbit|🦓 Zebra|🐑 Sheep'],
        ['🍖 Meat', 'Which one hunts for meat?', '🦁 Lion|🦈 Shark|🐊 Crocodile|🦅 Eagle|🐯 Tiger'],
      ],
    },
    sequences: [
      ['Put them in order, from the lightest to the heaviest.', '🐜 Ant|🐱 Cat|🐴 Horse|🐋 Blue whale', 'The blue whale is the heaviest animal of all.'],
      ['Put them in order, from the slowest to the fastest.', '🐌 Snail|🐢 Tortoise|🐕 Dog|🐆 Cheetah', 'The cheetah is the fastest animal on land.'],
    ],
  },
};
