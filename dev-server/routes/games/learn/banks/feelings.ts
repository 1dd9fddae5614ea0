import type { Written } from '../problem';

// prettier-ignore
export const FEELINGS: Written[] = [
  ['🍦', 'Mia’s ice cream fell on the ground. How does she feel?', '😢 Sad', '😀 Happy|😴 Sleepy', 'Losing something nice makes most people sad.'],
  ['🎂', 'Tomorrow is Leo’s birthday party. He can’t wait! How does he feel?', '🤩 Excited', '😞 Disappointed|🥱 Bored', 'When you can’t wait for something good, you are excited.'],
  ['⛈️', 'Thunder booms, and Ava hides under her blanket. How does she feel?', '😨 Scared', '🥰 Thankful|😂 Silly', 'Hiding is a clue that someone is scared.'],
  ['🧱', 'Someone knocked Sam’s tower down on purpose. He stomps his feet. How does he feel?', '😠 Angry', '😌 Calm|🥰 Loved', 'Stomping is a clue that someone is angry.'],
  ['👟', 'Zoe tied her shoes all by herself for the first time. How does she feel?', '😊 Proud', '😞 Disappointed|😢 Sad', 'Doing something hard by yourself makes you proud.'],
  ['🏞️', 'Ben has nobody to play with at recess. How does he feel?', '😔 Lonely', '🤩 Excited|😂 Silly', 'Lonely is wishing that someone were with you.'],
  ['🎁', 'Grandma came to the door, and nobody knew she was coming! How does Eli feel?', '😲 Surprised', '🥱 Bored|😤 Frustrated', 'Something you did not expect is a surprise.'],
  ['🧩', 'Kim tries and tries, but the puzzle piece will not fit. How does she feel?', '😤 Frustrated', '😌 Calm|🥰 Loved', 'Frustrated is how it feels when something keeps going wrong.'],
  ['🎤', 'Omar is about to sing for the whole school. His tummy flutters. How does he feel?', '😬 Nervous', '😴 Sleepy|😠 Angry', 'A fluttery tummy often means that you are nervous.'],
  ['🌙', 'Lily yawns and rubs her eyes. How does she feel?', '😴 Tired', '🤩 Excited|😲 Surprised', 'Yawning tells you that your body needs rest.'],
  ['🌧️', 'The trip to the zoo is off because of rain. How does Jack feel?', '😞 Disappointed', '😊 Proud|😨 Scared', 'You are disappointed when something you hoped for does not happen.'],
  ['🧣', 'A friend found Rosa’s lost scarf and brought it back. How does Rosa feel?', '🥰 Thankful', '😤 Frustrated|😔 Lonely', 'When someone helps us, we feel thankful.'],
  ['😠', 'You feel very angry. What can help?', 'Take slow, deep breaths', 'Throw my toys at the wall|Yell at someone', 'Slow breaths help your body calm down.'],
  ['😢', 'Your friend is crying. What can you do?', 'Ask, “Are you okay?”', 'Laugh|Say, “Stop crying right now!”', 'Asking shows your friend that you care.'],
  ['😟', 'A worry will not go away. What can help?', 'Tell a grown-up I trust', 'Keep it a secret from everybody|Stay awake all night', 'Worries get smaller when you share them.'],
  ['🏆', 'Your friend won the game, and you feel jealous. What can you say?', '“Good game!”', '“You cheated!”|“I’m never playing again!”', 'You can feel jealous and still be kind.'],
  ['😳', 'You tripped, and everyone looked. What can you tell yourself?', '“Everybody trips sometimes.”', '“I can never go back there again.”|“I can’t do anything.”', 'Feeling embarrassed passes. Talk to yourself like a good friend.'],
  ['✏️', 'Your homework feels too hard. What can help?', 'Take a break, then ask for help', 'Hide it under the bed until morning|Rip up the page', 'A short break and a little help make hard things easier.'],
  ['🙈', 'A new kid looks shy. What can you do?', 'Smile and say hello', 'Stare until they say something|Whisper about them', 'A friendly hello helps a shy person feel safe.'],
  ['💧', 'Is it okay to cry when you are sad?', 'Yes, everyone cries sometimes', 'No, never|Only for babies', 'Crying is one way to let a big feeling out.'],
  ['🔊', 'The party is so loud that you feel upset. What can help?', 'Find a quiet spot for a while', 'Scream louder than everybody else|Push people away', 'A quiet break gives your body time to settle.'],
  ['💌', 'You miss your grandpa. What can help?', 'Call him or draw him a picture', 'Pretend that I don’t care|Be grumpy with everyone', 'Reaching out helps you feel close again.'],
];
