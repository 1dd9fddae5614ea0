import type { HelpTopic } from '../records';

export const broadcast: HelpTopic = {
  id: 'broadcast',
  area: 'screen',
  title: 'Broadcast',
  routes: ['/broadcast'],
  what: 'Tell the whole house at once, without shouting. Kitchen screens show your message big and say it out loud, and the family’s phones and the kids’ computers get it too.',
  how: [
    {
      q: 'How do I send a message?',
      steps: [
        'Tap the **Broadcast** tile.',
        'Tap a quick message, or type up to 200 letters.',
        'Under **To**, keep **Everyone** or pick people.',
        'Switch **Say it out loud** and **Important** on or off.',
        'Tap **📣 Send**.',
      ],
    },
    {
      q: 'How do I show a message for one person in the kitchen too?',
      steps: ['Pick them under **To**.', 'Switch on **Kitchen screens too** before you send.'],
    },
    {
      q: 'How do I change the quick messages?',
      steps: [
        'Tap **Change quick messages**.',
        'Tap **+ Add one** for a new one. You can have up to 20.',
        'Type its **Button** and its **Words**, then tap **Save**.',
      ],
    },
    {
      q: 'How do I close a message?',
      steps: ['Tap it, or leave it: it goes away by itself after 2 minutes.'],
    },
  ],
  who: [
    'Only grown-ups send broadcasts: from their phone, or in their turn on the kitchen screen.',
    'Anyone can close one.',
  ],
  tips: ['**Sent lately** shows who sent what.'],
  see: ['broadcast-google-home', 'google-speakers', 'pc-time'],
  words: 'announce announcement intercom call dinner ready page notify',
};

export const fromGoogleHome: HelpTopic = {
  id: 'broadcast-google-home',
  area: 'screen',
  title: 'Broadcast from Google Home',
  routes: [],
  open: '/broadcast',
  what: 'Say “Hey Google, dinner’s ready” and Hobri tells everybody. A Google Home routine runs a script in your Home Assistant, and the script calls your family’s Home Assistant link to send a quick message.',
  how: [
    {
      q: 'How do I make the link?',
      steps: [
        'On your own phone, open **Broadcast** and tap **Make a Home Assistant link**.',
        'Tap **📋 Share or copy the link** right away. It is shown only once.',
      ],
    },
    {
      q: 'How do I choose the message?',
      steps: [
        'Tap **Change quick messages** and find the one you want.',
        'Note its **Name (for Home Assistant)**.',
        'Switch on **From Home Assistant: on the speakers too** if the speakers should say it, and tap **Save**.',
      ],
    },
    {
      q: 'How do I start it by voice?',
      steps: [
        'In Home Assistant, make a script that calls the link and asks for the quick message by that name.',
        'Let Google Assistant see the script, in Home Assistant’s voice assistant settings.',
        'In the Google Home app, make a routine that runs the script when you say your words.',
      ],
    },
    {
      q: 'How do I turn a link off?',
      steps: ['Find it under **Home Assistant link**.', 'Tap **Turn off**.'],
    },
  ],
  who: [
    'A grown-up makes the link on their own phone. After that, anyone who can talk to the speaker can send the message.',
  ],
  tips: [
    'Keep the link as secret as a password. If it gets out or gets lost, turn it off and make a new one.',
    'Each link shows when it was last used, which tells you whether Home Assistant got through.',
  ],
  see: ['broadcast', 'google-speakers'],
  words: 'webhook hook automation Nest Mini Hub smart speaker voice command',
};

export const googleSpeakers: HelpTopic = {
  id: 'google-speakers',
  area: 'smart_home',
  title: 'Broadcasts on Google speakers',
  routes: [],
  open: '/smart-home/settings',
  what: 'A broadcast can also play on your Google speakers and displays. One kitchen screen that is linked to Home Assistant passes it on, so each message plays only once.',
  how: [
    {
      q: 'How do I play broadcasts on every Google speaker?',
      steps: [
        'In Home Assistant, add the Google Assistant SDK integration.',
        'Link a kitchen screen to Home Assistant in **Smart home settings**.',
        'Under **📣 Broadcasts: also announce on**, pick **Google Assistant broadcast (every Google speaker)**.',
      ],
    },
    {
      q: 'How do I use only some speakers?',
      steps: [
        'Pick **Speak on these speakers**, and tap up to 10 of them.',
        'Choose a **Voice (Home Assistant’s text-to-speech)**.',
      ],
    },
    {
      q: 'How do I choose the screen that passes it on?',
      steps: ['Under **Which kitchen screen sends it**, pick one, or keep **Whichever is first**.'],
    },
    {
      q: 'How do I keep one message off the speakers?',
      steps: ['In **Broadcast**, switch off **House speakers too** before you send.'],
    },
  ],
  who: ['Grown-ups set this up, in the Hobri app.'],
  tips: ['Speakers stay quiet? Check that the kitchen screen is on and that **Smart home** works on it.'],
  see: ['broadcast', 'broadcast-google-home', 'smart-home-settings'],
  words: 'Nest Mini Hub cast announcement intercom TTS relay',
};
