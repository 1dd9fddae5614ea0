import type { HelpTopic } from '../records';

export const claude: HelpTopic = {
  id: 'claude',
  area: 'claude',
  title: 'Connecting Claude',
  routes: ['/admin/claude', '/connect'],
  what: 'Let your own Claude, or Home Assistant’s voice assistant, work with your family’s Hobri. This screen has the address they need, the apps that are connected, and every change that they or Ask Hobri made, with Undo.',
  how: [
    {
      q: 'How do I connect Claude?',
      steps: [
        'Open **Admin** → **🤖 Claude**, and copy the address under **Use Hobri from Claude**.',
        'In Claude’s settings, add a custom connector. Name it Hobri and paste the address.',
        'On the Hobri page that opens, type your **Email** and **Password** and tap **Sign in**.',
        'If it asks **What may it do?**, pick full access.',
        'Read what the app will be able to do, and tap **Allow**.',
      ],
    },
    {
      q: 'How do I talk to Hobri through Home Assistant?',
      steps: [
        'Under **🏠 Home Assistant (house voice)**, tap **Make Home Assistant sign-in details**.',
        'Leave the page open: the secret is shown only this once.',
        'Follow the seven steps on that card.',
      ],
    },
    {
      q: 'How do I take a change back?',
      steps: [
        'Find it under **Changes by Claude and Ask Hobri**. **Older** shows earlier ones.',
        'Tap **Undo**.',
        'Tap **Redo** if you want it after all.',
      ],
    },
    { q: 'How do I disconnect an app?', steps: ['Under **Connected apps**, tap **Disconnect** next to it.'] },
    { q: 'How do I say no to an app?', steps: ['Tap **Deny** on the Hobri page, or just close it.'] },
  ],
  who: [
    'Only a grown-up can open this screen, or allow an app, with their own email and password.',
    'Everyone at home can talk to the house voice, so it can only look things up and add to lists and the shopping list.',
  ],
  tips: [
    'Only allow apps that you started connecting yourself.',
    'No app can reach the bank or rewards.',
    'A change can’t be undone once somebody has changed the same thing again.',
    '**Sign out everywhere** disconnects your apps too.',
  ],
  see: ['admin', 'audit', 'assistant-settings'],
  words: 'connect connector AI assistant MCP OAuth permission consent authorize revoke client secret speaker',
};

export const assistant: HelpTopic = {
  id: 'assistant',
  area: 'assistant',
  title: 'Ask Hobri',
  routes: ['/assistant'],
  what: 'Ask about dinner, the calendar, chores and lists in your own words, or say what you want changed. An AI answers, and every change it makes shows under its answer with Undo.',
  how: [
    {
      q: 'How do I ask something?',
      steps: [
        'Tap **Ask Hobri** on the home screen.',
        'Type a question, such as “what’s for dinner?”, or a change, such as “put milk on the list”.',
        'Tap **Send**.',
      ],
    },
    {
      q: 'How do I talk instead of typing?',
      steps: ['On your phone, tap **🎤**.', 'Tap the microphone on your keyboard and talk.', 'Tap **Send**.'],
    },
    { q: 'How do I take a change back?', steps: ['Tap **Undo** next to it, under the answer.'] },
    {
      q: 'How do I hear the answers?',
      unordered: true,
      steps: [
        'Tap **🔊 Read it** under an answer.',
        'Or tap **🔇 Answers not read out** to have every new one read.',
      ],
    },
    { q: 'How do I start over?', steps: ['Tap **New chat** at the top.'] },
  ],
  who: [
    'Grown-ups can ask and make changes.',
    'Kids, and the kitchen screen without a grown-up’s turn, can only ask questions, and only if a grown-up has allowed that.',
  ],
  tips: [
    'Your questions, and what Ask Hobri looks up to answer them, go to the AI company that your family picked. The bank never does.',
    'Ask Hobri remembers the last 20 messages. The chat is gone when you leave the screen, or end your turn there.',
    'An AI can be wrong. Check anything that matters.',
    'No **Ask Hobri** on the home screen? A grown-up sets it up in **Admin** → **💬 Ask Hobri**.',
  ],
  see: ['assistant-settings', 'claude'],
  words: 'AI chat chatbot question talk dictate voice helper robot',
};

export const settings: HelpTopic = {
  id: 'assistant-settings',
  area: 'assistant',
  title: 'Setting up Ask Hobri',
  routes: ['/admin/assistant'],
  what: 'Ask Hobri works with Anthropic’s Claude, Google’s Gemini or OpenAI’s ChatGPT, using your own API key, so that company bills you for what you use. Here you pick the AI, save the key, and say who may ask and how much.',
  how: [
    {
      q: 'How do I turn Ask Hobri on?',
      steps: [
        'Open **Admin** → **💬 Ask Hobri**, and pick a company under **1. Which AI**.',
        'Open the company’s key page with the button below, and make a key there.',
        'Paste it under **2. The API key** and tap **Save key**.',
        'Tap **Test key** to see that it works.',
      ],
    },
    {
      q: 'How do I switch to another AI?',
      steps: [
        'Tap the other company.',
        'Paste a key from that company and tap **Save key**, or tap **Keep the AI I had** to leave things as they were.',
      ],
    },
    {
      q: 'How do I let the kids ask?',
      steps: ['Tap **Kids can’t ask**. It turns into **✅ Kids can ask**.'],
    },
    {
      q: 'How do I keep the bill down?',
      steps: ['Type a number in **Questions a month (the whole family)**.', 'Tap **Save limit**.'],
    },
    {
      q: 'How do I see what was asked?',
      steps: [
        'Tap **Don’t keep history**. It turns into **✅ Keep history**.',
        'From then on, read them under **Kept questions**.',
      ],
    },
    { q: 'How do I turn Ask Hobri off?', steps: ['Tap **Remove key**.'] },
  ],
  who: ['Only grown-ups can see and change these.'],
  tips: [
    'Hobri keeps the key locked, and only ever shows its last 4 characters.',
    'Besides your monthly limit, there is a limit of 10 questions a minute.',
    'Turning history off deletes the kept questions.',
    '**Recent use** shows who asked and how it went, but never the words.',
  ],
  see: ['assistant', 'claude', 'admin'],
  words: 'AI API token model provider cost credit cap privacy assistant setup',
};
