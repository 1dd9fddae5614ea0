import type { HelpTopic } from '../records';

export const admin: HelpTopic = {
  id: 'admin',
  area: 'admin',
  title: 'Admin',
  routes: ['/admin'],
  what: 'Admin is where grown-ups find every setting: screens and phones, people, how Hobri looks, and the settings of each area. If you aren’t sure where something is, search for it.',
  how: [
    {
      q: 'How do I open Admin?',
      unordered: true,
      steps: [
        'On your phone, tap the **Admin** tile on the home screen. On a computer, tap **⚙ Admin** at the top.',
        'On the kitchen screen, tap **⚙ Admin**, pick your name and type your PIN.',
      ],
    },
    {
      q: 'How do I find a setting?',
      steps: [
        'Type a word in **🔍 Find a setting**, such as PIN, dark or frame.',
        'Tap the row you want. The same rows are also in groups, such as **📺 Screens & phones** and **🏠 Family settings**.',
      ],
    },
  ],
  who: [
    'Only grown-ups can change the family’s settings.',
    'In a turn on the kitchen screen, rows marked **📱 On your phone** have to wait for your own phone: pairing, invites, your PIN and signing out.',
  ],
  tips: ['**🧩 Areas** lists only the parts of Hobri that your family has.'],
  see: ['devices', 'family', 'night-sleep', 'voices', 'audit', 'claude', 'turns'],
  words: 'settings options preferences configure menu parents manage',
};

export const familySettings: HelpTopic = {
  id: 'admin-family',
  area: 'admin',
  title: 'Name, time zone and weather',
  routes: ['/admin/family'],
  what: 'What your family is called, which time zone it lives in and where its weather comes from. These hold for every screen and phone in the family.',
  how: [
    { q: 'How do I rename the family?', steps: ['Type the new **Family name**.', 'Tap **Save name**.'] },
    {
      q: 'How do I change the time zone?',
      steps: [
        'Type a big city near you in **Change time zone (type a city)**.',
        'Tap the right one, and check the time that shows for it.',
      ],
    },
    {
      q: 'How do I set the place for the weather?',
      steps: [
        'Type in **Find your address, city or ZIP code**.',
        'Tap a suggestion, or tap **Search** and pick from what it finds.',
      ],
    },
    { q: 'How do I switch between °F and °C?', steps: ['Next to **Temperature:**, tap **°F** or **°C**.'] },
  ],
  who: ['Only grown-ups can change these.'],
  tips: [
    'Chores, pay day, alarms and the calendar all follow the family’s time zone, even on a phone that is traveling.',
  ],
  see: ['admin'],
  words: 'household timezone wrong clock moved location town fahrenheit celsius units',
};

export const display: HelpTopic = {
  id: 'admin-display',
  area: 'admin',
  title: 'Display',
  routes: ['/admin/display'],
  what: 'Make Hobri easier on the eyes with dark colors or bigger text. What you choose here holds for every screen and phone in the family.',
  how: [
    {
      q: 'How do I turn on dark mode?',
      steps: [
        'Open **Admin** → **🌙 Display**.',
        'Next to **Dark:**, tap **Always**, or **At night** for the night hours only. **Off** goes back to light.',
      ],
    },
    { q: 'How do I make the text bigger?', steps: ['Next to **Bigger text:**, tap **On**.'] },
  ],
  who: ['Only grown-ups can change the display.'],
  tips: ['A tap saves at once.', 'The night hours are set in **😴 Night and sleep times**.'],
  see: ['admin', 'night-sleep'],
  words: 'theme colours appearance font size large small read bright',
};

export const tiles: HelpTopic = {
  id: 'admin-tiles',
  area: 'admin',
  title: 'Home tiles',
  routes: ['/admin/tiles'],
  what: 'Keep the home screen tidy by hiding the tiles your family doesn’t use. Nothing is deleted: a hidden area still works, and its tile can come back at any time.',
  how: [
    {
      q: 'How do I hide a tile, or bring it back?',
      unordered: true,
      steps: [
        'In **Admin** → **🧩 Home tiles**, tap one marked ✅ to hide it.',
        'Tap one marked 🙈 to show it again.',
      ],
    },
  ],
  who: ['Only grown-ups can hide tiles. They are hidden for the whole family.'],
  tips: [
    'A dash marks an area that your family doesn’t have. It can’t be switched on here.',
    'Hide **Calendar**, **Dinner**, **Home care** or **Garden**, and its reminders leave the home screen too.',
  ],
  see: ['admin', 'home'],
  words: 'features missing remove switch off turn on buttons apps',
};

export const me: HelpTopic = {
  id: 'admin-me',
  area: 'admin',
  title: 'My PIN and notifications',
  routes: ['/admin/me'],
  what: 'The settings that are yours alone: your name, your grown-up PIN for the kitchen screen, and notifications on this phone.',
  how: [
    {
      q: 'How do I set or change my PIN?',
      steps: [
        'On your own phone, open **Admin** → **🔑 My grown-up PIN**.',
        'Type 4 to 6 numbers in **New PIN**.',
        'Tap **Save PIN**.',
      ],
    },
    {
      q: 'How do I get notifications?',
      steps: [
        'Under **🔔 Notifications on this phone**, tap **Turn on**.',
        'Allow them when your phone asks.',
        'Tap **Send a test** to see one arrive.',
      ],
    },
    {
      q: 'How do I change my name?',
      steps: [
        'Type it in **Your name** and tap **Save name**.',
        'Fill in **🌍 Name other families see** if they know you by another name than Mom or Dad.',
      ],
    },
  ],
  who: ['For grown-ups, on their own phone. It can’t be done in a turn on the kitchen screen.'],
  tips: [
    'Forgot your PIN? Set a new one here. You don’t need the old one.',
    'Notifications tell you when a timer you started here ends, a list reminder is due, Beat the Clock starts or a birthday is coming.',
    'On an iPhone, add Hobri to the Home Screen first, and turn notifications on from there.',
  ],
  see: ['admin', 'turns'],
  words: 'push alerts passcode code reset personal profile rename',
};

export const signOut: HelpTopic = {
  id: 'admin-sign-out',
  area: 'admin',
  title: 'Sign out everywhere',
  routes: ['/admin/sign-out'],
  what: 'Lost your phone, or stayed signed in on somebody else’s computer? This ends your own sign-in on every phone and computer, this one too. Kitchen screens stay paired.',
  how: [
    {
      q: 'How do I sign out everywhere?',
      steps: [
        'Sign in on any phone or computer that has internet.',
        'Open **Admin** → **🚪 Sign out everywhere**.',
        'Tap **Sign out everywhere**, then **Yes, sign me out everywhere**.',
        'Sign in again on the devices you still have.',
      ],
    },
  ],
  who: ['Each grown-up does this for themselves, on their own phone or computer. Nobody else is signed out.'],
  tips: [
    'If Hobri says that your other devices were not signed out, sign in and try again once you are online.',
    'For a lost kitchen screen or kid’s phone, use **Cut off** in **Devices**.',
  ],
  see: ['devices', 'admin'],
  words: 'log out logout stolen missing security sessions all',
};

export const starter: HelpTopic = {
  id: 'admin-starter',
  area: 'admin',
  title: 'Starter items',
  routes: ['/admin/starter'],
  what: 'A new family starts with a few examples, such as chores and countdowns, so that no screen is empty. Keep the ones you like and clear out the rest here.',
  how: [
    {
      q: 'How do I remove the examples?',
      steps: [
        'Open **Admin** → **🧹 Starter items**.',
        'Tap **Remove starter items** for an area, then **Yes, remove**.',
        'Tap **Undo** if you change your mind.',
      ],
    },
  ],
  who: ['Only grown-ups can remove them.'],
  tips: ['Things you added yourself always stay.'],
  see: ['admin', 'chores'],
  words: 'sample demo default delete clean up templates',
};

export const support: HelpTopic = {
  id: 'support-help',
  area: 'admin',
  title: 'Request Admin Help',
  routes: ['/admin/help-access'],
  what: 'Stuck on something? While this is on, a Hobri admin can open your family and fix it for you, for 2 hours at a time. Turn it off and any help ends at once.',
  how: [
    {
      q: 'How do I let a Hobri admin help?',
      steps: ['On your own phone, open **Admin** → **🤝 Request Admin Help**.', 'Tap **On**.'],
    },
    {
      q: 'How do I end the help?',
      unordered: true,
      steps: ['Tap **Off** on this screen.', 'Or tap **Stop helping** next to the helper in **Devices**.'],
    },
  ],
  who: [
    'A grown-up turns it on from their own phone. In a turn on the kitchen screen it can only be turned off.',
    'The helper can change what a grown-up can, but not your money, PINs, pairing or invites.',
  ],
  tips: ['This screen shows who is helping right now, and until when.'],
  see: ['admin', 'audit', 'family'],
  words: 'contact support problem bug broken not working trouble access remote privacy',
};

export const audit: HelpTopic = {
  id: 'audit',
  area: 'admin',
  title: 'Activity log',
  routes: ['/admin/audit'],
  what: 'Who did what in your Hobri, newest first: sign-ins, turns on the kitchen screen, settings, the bank and the everyday changes of each area. Changes by Claude, Ask Hobri and Hobri support are here too.',
  how: [
    {
      q: 'How do I find out who changed something?',
      steps: [
        'Open **Admin** → **📜 Activity log**.',
        'Read the bold line for what was done and by whom, and the line under it for when.',
        'Tap **Older** at the bottom to go further back.',
      ],
    },
  ],
  who: ['Only grown-ups can see the log. Nobody can change it.'],
  tips: [
    'A name followed by “(helping)” is a Hobri admin whom your family let in.',
    'The log only tells. To take back what Claude or Ask Hobri did, open **Admin** → **🤖 Claude**.',
  ],
  see: ['admin', 'claude'],
  words: 'audit history trail record who did deleted changed when remove',
};
