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
      ['🏃', 'Which parts of your body help you run?', '🦵 Legs', '👂 Ears|👃 Nose', 'Your legs push you forward.'],
      ['🦠', 'What gets germs off your hands?', '🧼 Soap and water', '🍦 Ice cream|🧤 A pair of gloves', 'Rub your hands together while you count to 20.'],
      ['🥵', 'What is best to drink when you are thirsty?', '💧 Water', '🥤 Soda|🍯 Honey', 'Your body needs water all day long.'],
      ['👀', 'How many eyes do you have?', '2', '1|3|4', 'Two eyes help you see how far away things are.'],
      ['🤒', 'You feel very sick. Who can help?', '🩺 A doctor', '🤡 A clown|🎅 Santa', 'Doctors know what can make you feel better.'],
      ['🦷', 'What is good for your teeth?', '🥛 Milk', '🍭 Lollipops|🍬 Candy', 'Milk helps to build strong teeth and bones.'],
      ['💪', 'What makes you strong?', '⚽ Playing outside', '📺 Watching TV|🛋️ Lying on the couch', 'Moving is good for your muscles and your heart.'],
    ],
    sorting: {
      question: 'Is it for every day, or a treat for sometimes?',
      why: 'Fruits and vegetables help you grow. Sweets are for now and then.',
      groups: [
        ['💪 Every day', 'Which one is good to eat every day?', '🍎 Apple|🥦 Broccoli|🥕 Carrot|🍌 Banana|🍓 Strawberry|🥒 Cucumber'],
        ['🎉 Sometimes', 'Which one is a sometimes treat?', '🍭 Lollipop|🍩 Donut|🍰 Cake|🍬 Candy|🍟 Fries|🧁 Cupcake'],
      ],
    },
    sequences: [
      ['How do people grow? Put them in order.', '👶 Baby|🧒 Child|👩 Grown-up', 'A baby grows into a child, and a child into a grown-up.'],
      ['How do you brush your teeth? Put them in order.', '🧴 Toothpaste|🦷 Brush|💦 Spit', 'The toothpaste goes on first, and you spit it out at the end.'],
    ],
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
      ['🧒', 'What happens to baby teeth?', 'They fall out', 'They turn blue|They grow all your life', 'Bigger teeth grow in their place.'],
      ['✂️', 'Which part of you can be cut without hurting?', 'My hair', 'My skin|My lips', 'There is no feeling in the hair itself.'],
      ['🎈', 'What goes in and out when you breathe?', 'Air', 'Milk|Sand', 'Your chest gets bigger each time you breathe in.'],
      ['🤒', 'What is a fever?', 'A body that is too warm', 'A nose that is too cold|A kind of medicine', 'Your body heats up to fight germs.'],
      ['😴', 'How long should a child sleep each night?', 'About 10 hours', 'About 4 hours|About 20 hours', 'Your brain and body need it to learn and grow.'],
      ['🦴', 'Which food helps your bones grow strong?', 'Yogurt', 'Gummy bears|Potato chips', 'Milk, cheese and yogurt are full of calcium.'],
      ['🩹', 'You scrape your knee. What does your skin do?', 'It grows back', 'It turns into bone|It stays open forever', 'A scab keeps the scrape safe while new skin grows.'],
    ],
    sorting: {
      question: 'Is it on the outside or the inside of your body?',
      why: 'You can see the outside parts in a mirror.',
      groups: [
        ['🧍 Outside', 'Which one is on the outside of your body?', '👃 Nose|👂 Ear|✋ Hand|🦶 Foot|🦵 Knee'],
        ['🩺 Inside', 'Which one is inside your body?', '❤️ Heart|🧠 Brain|🦴 Bone|🩸 Blood'],
      ],
    },
    sequences: [
      ['How do you wash your hands? Put them in order.', '💧 Wet|🧼 Scrub|🚰 Rinse|🧻 Dry', 'Wet your hands, scrub with soap, rinse it off, then dry them.'],
      ['You cut your finger. What do you do? Put them in order.', '🚰 Wash it|🧻 Dry it|🩹 Cover it', 'A clean, dry cut heals best under a bandage.'],
    ],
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
      ['🧠', 'How does your brain talk to your muscles?', 'Through nerves', 'Through your hair|Through your teeth', 'Nerves carry messages as fast as a race car.'],
      ['🩸', 'What carries oxygen around your body?', 'Blood', 'Sweat|Tears', 'Your heart pumps it to every part of you.'],
      ['🥣', 'What does your stomach do?', 'It breaks food down', 'It pumps your blood|It holds your breath', 'Strong juices turn your food into mush.'],
      ['👁️', 'Why do your pupils get bigger in the dark?', 'To let in more light', 'To keep out the dust|To help you fall asleep', 'In bright light they get small again.'],
      ['💉', 'What does a vaccine do?', 'It teaches the body to fight a germ', 'It makes you grow taller|It helps you sleep', 'Then your body knows what to do when the germ comes.'],
      ['🦴', 'About how many bones does a grown-up have?', '200', '10|50|5,000', 'More than half of them are in the hands and feet.'],
      ['🏋️', 'What happens to a muscle that you use a lot?', 'It gets stronger', 'It gets shorter|It turns into bone', 'Your heart is a muscle too, and running trains it.'],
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
    sequences: [
      ['Where does your food go? Put them in order.', '👄 Mouth|⬇️ Throat|🥣 Stomach|➰ Intestines', 'You chew and swallow, your stomach mashes the food, and your intestines take in the good parts.'],
      ['How does oxygen get into your body? Put them in order.', '👃 Nose|⬇️ Windpipe|🎈 Lungs|🩸 Blood', 'Air goes down the windpipe to the lungs, and they pass its oxygen to the blood.'],
    ],
  },
};
