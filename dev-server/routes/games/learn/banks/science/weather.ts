import type { Topic } from './topic';

// prettier-ignore
export const weather: Topic = {
  easy: {
    facts: [
      ['🌧️', 'What keeps you dry in the rain?', '☂️ Umbrella', '🕶️ Sunglasses|🪁 Kite', 'The rain runs off an umbrella.'],
      ['🏞️', 'What shines in the sky by day?', '☀️ The sun', '🕯️ A candle|🔦 A flashlight', 'The sun gives us light and warmth.'],
      ['⛄', 'In which season can you build a snowman?', '❄️ Winter', '🏖️ Summer|🌷 Spring', 'Snow falls when it is very cold.'],
      ['🪁', 'What weather is best for flying a kite?', '💨 Windy', '🌫️ Foggy|⛈️ Stormy', 'A steady wind lifts the kite.'],
      ['💧', 'Where does rain come from?', '☁️ Clouds', '🌳 Trees|🌙 The moon', 'Clouds are made of tiny drops of water.'],
      ['🍂', 'In which season do the leaves come down?', '🍁 Fall', '🌷 Spring|🏖️ Summer', 'In fall, leaves turn color and drop.'],
      ['🥵', 'Where is it cooler on a hot day?', '🌳 In the shade', '☀️ In the sun|🔥 By a fire', 'Shade blocks the sun’s heat.'],
      ['🌧️', 'What can you jump in after the rain?', '💦 Puddles', '🌵 Cactuses|⭐ Stars', 'Rainwater collects in low spots.'],
      ['⭐', 'When can you see lots of stars?', '🌙 At night', '☀️ At noon|🍽️ At lunch', 'By day the sky is too bright to see them.'],
      ['❄️', 'What is snow made of?', '🧊 Ice', '🧂 Salt|🍬 Sugar', 'Every snowflake is a tiny piece of ice.'],
      ['🌨️', 'It is snowing. What do you wear?', '🧥 A warm coat', '🩱 A swimsuit|🩳 A pair of shorts', 'A coat keeps your warmth in.'],
      ['🌼', 'In which season do many flowers come up?', '🌷 Spring', '⛄ Winter|🎃 Fall', 'In spring the days get longer and warmer.'],
      ['🍃', 'What makes the leaves on a tree dance?', '💨 The wind', '🌙 The moon|🌈 A rainbow', 'Wind is air that moves.'],
      ['🐓', 'What comes up in the morning?', '☀️ The sun', '🌈 A rainbow|⛄ A snowman', 'Then it gets light outside.'],
    ],
    sorting: {
      question: 'Is it for a hot day or a cold day?',
      why: 'Warm things keep the cold out, and light things keep you cool.',
      groups: [
        ['☀️ Hot day', 'Which one is for a hot day?', '🩳 Shorts|🩱 Swimsuit|👒 Sun hat|👡 Sandals|🍧 Snow cone|🏖️ Beach umbrella'],
        ['❄️ Cold day', 'Which one is for a cold day?', '🧤 Gloves|🧣 Scarf|🧥 Coat|🛷 Sled|☕ Hot cocoa|🎿 Skis'],
      ],
    },
    sequences: [
      ['Put the day in order. Start when you wake up.', '🌅 Morning|☀️ Noon|🌙 Night', 'The sun rises in the morning, is high at noon, and is gone at night.'],
      ['How do you build a snowman? Put them in order.', '❄️ Snow falls|⚪ Roll big balls|🥕 Add a nose', 'First you need snow, and the nose comes last.'],
    ],
  },
  medium: {
    facts: [
      ['🌡️', 'What does a thermometer measure?', 'How hot or cold it is', 'How windy it is|What time it is', 'It shows the temperature.'],
      ['⚡', 'What sound comes after lightning?', 'Thunder', 'A whistle|A bell', 'Thunder is the sound that lightning makes.'],
      ['🌈', 'What do you need for a rainbow?', 'Sun and rain', 'Snow and wind|Moon and stars', 'Raindrops split sunlight into colors.'],
      ['🌍', 'Why do we have day and night?', 'The Earth spins', 'The sun goes to sleep|Clouds cover the sun', 'It is day on the side that faces the sun.'],
      ['🌫️', 'What is fog?', 'A cloud near the ground', 'Smoke from a fire|Very fine sand', 'Walking in fog is walking through a cloud.'],
      ['💨', 'What is wind?', 'Moving air', 'Falling water|Warm light', 'You can’t see it, but you can see what it moves.'],
      ['⛈️', 'You hear thunder. Where should you go?', 'Indoors', 'Under a tree|Into a pool', 'If you can hear thunder, lightning is close. Inside is safest.'],
      ['☁️', 'What are clouds made of?', 'Tiny drops of water', 'Soft white cotton|Smoke and feathers', 'When the drops get heavy, they fall as rain.'],
      ['🏖️', 'Which season is the hottest?', 'Summer', 'Winter|Fall', 'In summer the sun is high and the days are long.'],
      ['🌪️', 'What do we call a storm that spins like a top?', 'A tornado', 'A rainbow|A snowflake', 'In a tornado, the safest place is a basement.'],
      ['⛸️', 'Why does a puddle turn to ice?', 'It is very cold', 'It is very windy|It is very deep', 'Water freezes when it gets cold enough.'],
      ['🌙', 'The moon looks thin, then round. What changes?', 'How much of it is lit', 'How much of it is left|How many moons there are', 'We see more or less of its sunny side.'],
      ['🧴', 'Why do you put on sunscreen?', 'The sun can burn my skin', 'It keeps me dry in the rain|It helps me swim', 'You can get a sunburn even on a cloudy day.'],
      ['📻', 'What does a weather forecast tell you?', 'What the weather will be', 'What the weather was last year|What is for dinner', 'Then you know what to wear.'],
    ],
    sorting: {
      question: 'Does it belong to the weather or to outer space?',
      why: 'Weather happens in the air around us. Space is far above it.',
      groups: [
        ['🌦️ Weather', 'Which one is weather?', '🌧️ Rain|❄️ Snow|⚡ Lightning|🌪️ Tornado|🌫️ Fog'],
        ['🚀 Space', 'Which one is in outer space?', '🌙 Moon|⭐ Star|🪐 Saturn|☄️ Comet'],
      ],
    },
    sequences: [
      ['Put the seasons in order. Start with spring.', '🌷 Spring|🏖️ Summer|🍁 Fall|⛄ Winter', 'After winter, spring comes around again.'],
      ['Put them in order, from the coldest to the hottest.', '🧊 Ice|🚰 Cool water|🛁 Warm bath|♨️ Steam', 'Ice is frozen, and steam comes from boiling water.'],
    ],
  },
  hard: {
    facts: [
      ['☀️', 'What is the sun?', 'A star', 'A planet|A moon', 'It looks so big because it is the closest star.'],
      ['🌙', 'Why does the moon shine?', 'Sunlight bounces off it', 'It is on fire|It has lamps', 'The moon makes no light of its own.'],
      ['🗓️', 'How long does the Earth take to go around the sun?', 'One year', 'One day|One week', 'Each birthday is one more trip around the sun.'],
      ['💦', 'A puddle dries up in the sun. Where does the water go?', 'Into the air', 'It turns to sand|It is gone forever', 'That is called evaporation.'],
      ['🌅', 'Where does the sun rise?', 'In the east', 'In the west|In the north', 'It rises in the east and sets in the west.'],
      ['👤', 'When is your shadow shortest?', 'At noon', 'At sunrise|At sunset', 'At noon the sun is highest in the sky.'],
      ['🧊', 'What is hail?', 'Balls of ice from storm clouds', 'Very warm rain|A kind of wind', 'Raindrops freeze high up inside the cloud.'],
      ['🔭', 'Which planet is closest to the sun?', 'Mercury', 'Earth|Jupiter', 'Mercury is also the smallest planet.'],
      ['🌍', 'What keeps the Earth going around the sun?', 'The sun’s gravity', 'The sun’s bright light|Strong winds in space', 'The sun pulls on all the planets.'],
      ['🏔️', 'Why is it colder on top of a mountain?', 'The air is thinner', 'The moon is closer|The rocks are made of ice', 'Thin air holds less heat.'],
      ['🌀', 'Where do hurricanes get their power?', 'From warm ocean water', 'From high, snowy mountains|From the North Pole', 'That is why they grow weaker over land.'],
      ['🌒', 'What is it called when the moon blocks the sun?', 'A solar eclipse', 'A full moon|A shooting star', 'Never look at one without special glasses.'],
      ['☄️', 'What is a shooting star?', 'A bit of space rock', 'A star that falls down|A light on an airplane', 'It glows as it rushes through our air.'],
      ['🍁', 'Why do we have seasons?', 'The Earth is tilted', 'The sun gets smaller|The clouds move south', 'The half that leans toward the sun has summer.'],
    ],
    sorting: {
      question: 'Does it make its own light?',
      why: 'The others are bright only when light shines on them.',
      groups: [
        ['💡 Makes light', 'Which one makes its own light?', '☀️ Sun|⭐ Star|⚡ Lightning|🔥 Campfire'],
        ['🌑 Makes none', 'Which one makes no light of its own?', '🌙 Moon|☁️ Cloud|🌍 Earth|❄️ Snow'],
      ],
    },
    sequences: [
      ['Put the water cycle in order. Start with the sun.', '☀️ Sun warms water|♨️ Vapor rises|☁️ Clouds form|🌧️ Rain falls', 'Warm water rises as vapor, cools into clouds, and falls again.'],
      ['Put them in order, from the smallest to the biggest.', '🌙 Moon|🌍 Earth|🪐 Jupiter|☀️ Sun', 'The sun is so big that a million Earths would fit inside.'],
    ],
  },
};
