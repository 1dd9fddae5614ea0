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
    ],
    sorting: {
      question: 'Does it live in the ocean or on land?',
      why: 'Ocean animals are made for swimming.',
      groups: [
        ['🌊 Ocean', 'Which one lives in the ocean?', '🐳 Whale|🐙 Octopus|🦈 Shark|🐬 Dolphin|🦑 Squid|🦞 Lobster'],
        ['🌳 Land', 'Which one lives on land?', '🦁 Lion|🐘 Elephant|🦒 Giraffe|🐰 Rabbit|🐴 Horse|🐒 Monkey'],
      ],
    },
    sequence: ['How does a hen grow up? Put them in order.', '🥚 Egg|🐤 Chick|🐔 Hen', 'A chick hatches from the egg and grows into a hen.'],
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
    sequence: ['How does a butterfly grow up? Put them in order.', '🥚 Egg|🐛 Caterpillar|💤 Chrysalis|🦋 Butterfly', 'The caterpillar rests in a chrysalis and comes out as a butterfly.'],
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
    ],
    sorting: {
      question: 'Does it eat plants or meat?',
      why: 'Plant eaters are herbivores, and meat eaters are carnivores.',
      groups: [
        ['🌿 Plants', 'Which one eats plants?', '🐄 Cow|🦒 Giraffe|🐰 Rabbit|🦓 Zebra|🐑 Sheep'],
        ['🍖 Meat', 'Which one hunts for meat?', '🦁 Lion|🦈 Shark|🐊 Crocodile|🦅 Eagle|🐯 Tiger'],
      ],
    },
    sequence: ['Put them in order, from the lightest to the heaviest.', '🐜 Ant|🐱 Cat|🐴 Horse|🐋 Blue whale', 'The blue whale is the heaviest animal of all.'],
  },
};
