import type { Topic } from './topic';

// prettier-ignore
export const body: Topic = {
  easy: {
    facts: [
      ['🌈', 'What do you see with?', '👀 Eyes', '👂 Ears|👃 Nose', 'Your eyes see colors and shapes.'],
      ['🔔', 'What do you hear with?', '👂 Ears', '👅 Tongue|✋ Hands', 'Your ears catch sounds.'],
      ['🌹', 'What do you smell with?', '👃 Nose', '🦶 Feet|👀 Eyes', 'Your nose sniffs smells from the air.'],
      ['🍦', 'What do you taste with?', '👅 Tongue', '👂 Ears|🦵 Knees', 'Your tongue tastes sweet, sour and salty.'],
      ['🥕', 'What do you chew with?', '🦷 Teeth', '👃 Nose|💪 Arms', 'Teeth break food into small bits.'],
      ['✋', 'How many fingers are on one hand, with the thumb?', '5', '3|8|10', 'Hold up your hand and count them.'],
      ['🥱', 'What does your body need when you are tired?', '😴 Sleep', '🍭 Candy|📺 TV', 'You rest and grow while you sleep.'],
    ],
    sorting: {
      question: 'Is it for every day, or a treat for sometimes?',
      why: 'Fruits and vegetables help you grow. Sweets are for now and then.',
      groups: [
        ['💪 Every day', 'Which one is good to eat every day?', '🍎 Apple|🥦 Broccoli|🥕 Carrot|🍌 Banana|🍓 Strawberry|🥒 Cucumber'],
        ['🎉 Sometimes', 'Which one is a sometimes treat?', '🍭 Lollipop|🍩 Donut|🍰 Cake|🍬 Candy|🍟 Fries|🧁 Cupcake'],
      ],
    },
    sequence: ['How do people grow? Put them in order.', '👶 Baby|🧒 Child|👩 Grown-up', 'A baby grows into a child, and a child into a grown-up.'],
  },
  medium: {
    facts: [
      ['🩺', 'What pumps blood around your body?', '❤️ Heart', '🧠 Brain|🦷 Teeth', 'Your heart beats all day and all night.'],
      ['💭', 'What do you think with?', '🧠 Brain', '❤️ Heart|💪 Muscles', 'Your brain is in charge of your whole body.'],
      ['🧍', 'What holds your body up?', '🦴 Bones', '💇 Hair|👅 Tongue', 'All your bones together make your skeleton.'],
      ['🏃', 'What moves your bones?', '💪 Muscles', '💅 Nails|👂 Ears', 'Muscles pull on your bones.'],
      ['🧊', 'What tells you that ice is cold?', 'My skin', 'My hair|My eyelashes', 'Your skin feels hot and cold, rough and smooth.'],
      ['🦷', 'How often should you brush your teeth?', 'Twice a day', 'Once a week|Once a month', 'Brush in the morning and before bed.'],
      ['🖐️', 'How many main senses do people have?', '5', '2|9|12', 'They are seeing, hearing, smelling, tasting and touching.'],
    ],
    sorting: {
      question: 'Is it on the outside or the inside of your body?',
      why: 'You can see the outside parts in a mirror.',
      groups: [
        ['🧍 Outside', 'Which one is on the outside of your body?', '👃 Nose|👂 Ear|✋ Hand|🦶 Foot|🦵 Knee'],
        ['🩺 Inside', 'Which one is inside your body?', '❤️ Heart|🧠 Brain|🦴 Bone|🩸 Blood'],
      ],
    },
    sequence: ['How do you wash your hands? Put them in order.', '💧 Wet|🧼 Scrub|🚰 Rinse|🧻 Dry', 'Wet your hands, scrub with soap, rinse it off, then dry them.'],
  },
  hard: {
    facts: [
      ['🌬️', 'Where does the air go when you breathe in?', 'To my lungs', 'To my stomach|To my knees', 'Your lungs take oxygen from the air.'],
      ['⛑️', 'Which bone protects your brain?', 'The skull', 'The spine|The hip', 'Your skull is like a built-in helmet.'],
      ['❤️', 'Which bones protect your heart?', 'The ribs', 'The toes|The jaw', 'Your ribs make a cage around your heart and lungs.'],
      ['🏃', 'What does your heart do when you run?', 'It beats faster', 'It stops|It beats slower', 'Working muscles need more blood.'],
      ['🦵', 'What do we call a place where two bones meet?', 'A joint', 'A muscle|A vein', 'Knees and elbows are joints.'],
      ['🥵', 'Why do you sweat?', 'To cool down', 'To warm up|To grow taller', 'As sweat dries, it takes heat away.'],
      ['🦠', 'What are germs?', 'Tiny living things that can make us sick', 'Small bones|A kind of vitamin', 'They are too small to see, and soap washes them away.'],
    ],
    sorting: {
      question: 'Which sense tells you about it?',
      why: 'Your ears hear sounds, your eyes see light, and your nose smells.',
      groups: [
        ['👂 Hearing', 'Which one can you only hear?', '🎵 Music|📣 An echo|🗣️ A whisper'],
        ['👀 Seeing', 'Which one can you only see?', '🌈 A rainbow|⭐ A star|🌙 The moon'],
        ['👃 Smelling', 'Which one do you notice with your nose?', '🌸 Perfume|🦨 Skunk spray'],
      ],
    },
    sequence: ['Where does your food go? Put them in order.', '👄 Mouth|⬇️ Throat|🥣 Stomach|➰ Intestines', 'You chew and swallow, your stomach mashes the food, and your intestines take in the good parts.'],
  },
};
