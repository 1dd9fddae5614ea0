import type { HelpTopic } from '../records';

export const home: HelpTopic = {
  id: 'home',
  area: 'home',
  title: 'Home screen',
  routes: ['/home'],
  what: 'The home screen shows your family’s day at a glance: the time, the weather and short reminders of what is coming up. Each tile opens one part of Hobri.',
  how: [
    {
      q: 'How do I open something?',
      unordered: true,
      steps: [
        'Tap its tile, such as **Chores** or **Calendar**.',
        'On a wide screen, swipe the tiles or tap **›** to see the next page of them.',
        'Tap **⌂** at the top left of a screen to come back.',
      ],
    },
    {
      q: 'How do I see more about a reminder?',
      steps: [
        'Look under the clock for today’s events, house jobs, countdowns, birthdays and running timers.',
        'Tap one to open the screen it comes from.',
      ],
    },
    {
      q: 'How do I get a big clock?',
      steps: [
        'Tap the time.',
        'Pick **Big**, **Analog**, **Words** or **Flip**. Each device remembers its own.',
        'Tap anywhere else to close it.',
      ],
    },
    {
      q: 'How do I tell the kitchen screen who I am?',
      steps: ['Tap **👋 Who’s here?**', 'Tap your name, and type your PIN if it asks.'],
    },
    {
      q: 'How do I finish setting up a new family?',
      steps: [
        'On your own phone, find **👋 Getting started** on the home screen.',
        'Tap a step, such as **Add the kids**, and fill it in right there. Or tap **Hide this** to put the whole list away.',
      ],
    },
  ],
  who: [
    'Everyone has a home screen. Only grown-ups get the **Broadcast** tile.',
    'On the kitchen screen, **⚙ Admin** asks for a grown-up’s PIN.',
  ],
  tips: [
    'The tiles you use most move to the front. The calendar always stays on the first page.',
    'Missing a tile? A grown-up can look under **Admin** → **🧩 Home tiles**.',
    'After 10 minutes without a touch, a kitchen screen comes back here by itself. It waits while a timer runs, music plays or dinner is cooking.',
  ],
  see: [
    'weather',
    'turns',
    'admin',
    'calendar',
    'countdowns',
    'home-care',
    'garden',
    'pantry',
    'timers',
    'cooking',
  ],
  words: 'main start dashboard tiles chips reminders today clock faces time date pages',
};

export const weather: HelpTopic = {
  id: 'weather',
  area: 'home',
  title: 'Weather',
  routes: ['/weather'],
  what: 'The weather where you live: right now, hour by hour and for the next 10 days. Have a look before anybody leaves without a coat.',
  how: [
    {
      q: 'How do I see the forecast for a day?',
      steps: [
        'Tap the weather on the home screen.',
        'Tap a day for its hours, sunrise and sunset, UV and wind.',
        'Swipe **Hour by hour** sideways for more of the day.',
        'On a phone, tap **← All days** to go back to the list.',
      ],
    },
    {
      q: 'How do I change the place, or switch between °F and °C?',
      steps: [
        'Open **Admin** → **🏠 Name, time zone and weather**.',
        'Search for your address, city or ZIP code, and tap the right one.',
        'Next to **Temperature:**, tap **°F** or **°C**.',
      ],
    },
  ],
  who: ['Everyone can see the weather. Only grown-ups change the place and the units.'],
  tips: ['Yellow bars show how warm each hour is. Blue bars show the chance of rain or snow.'],
  see: ['home', 'admin-family'],
  words: 'forecast temperature rain snow wind sun humidity outside fahrenheit celsius degrees location',
};

export const webPage: HelpTopic = {
  id: 'web-page',
  area: 'home',
  title: 'Web pages',
  routes: ['/web'],
  what: 'On a kitchen screen with the Hobri app, a link opens inside Hobri, so the way back is always in sight. Everywhere else it opens in the browser.',
  how: [
    {
      q: 'How do I get back from a web page?',
      unordered: true,
      steps: [
        'Tap **‹ Page back** for the web page before this one.',
        'Tap **← Back to Hobri** to return to where you were.',
      ],
    },
  ],
  who: ['Anyone can open a link. With kid lock on, the kitchen screen asks for a grown-up’s PIN first.'],
  see: ['home'],
  words: 'website link browser internet outside site url map',
};
