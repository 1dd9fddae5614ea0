import type { HelpTopic } from '../records';

export const help: HelpTopic = {
  id: 'help',
  area: 'start',
  title: 'Help',
  routes: ['/help'],
  what: 'Every screen in Hobri has a help page that says what it is for and how to do things there. Help is part of the app, so it works without internet and before you sign in.',
  how: [
    {
      q: 'How do I find help on something?',
      steps: ['Type a word in **Search help**, such as chores or timer.', 'Tap a page in the list.'],
    },
    {
      q: 'How do I get help on the screen I’m on?',
      steps: [
        'Tap **?** at the top right of any screen.',
        'Tap **📖 All help** to see every page.',
        'Tap **✕ Close** to go back to the screen.',
      ],
    },
    {
      q: 'How do I open help from the admin menu?',
      steps: ['Open **Admin** from the home screen.', 'Tap **Help**, or type help in the menu’s search.'],
    },
  ],
  who: ['Everyone can read help: kids, grown-ups and the kitchen screen.'],
  words: 'help manual guide instructions questions faq search find how to support Hobri',
};
