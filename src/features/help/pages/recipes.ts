import type { HelpTopic } from '../records';

export const recipes: HelpTopic = {
  id: 'recipes',
  area: 'dinner',
  title: 'Recipes',
  routes: ['/dinner/recipes', '/dinner/recipes/[id]'],
  what: 'The family’s recipe box. Look one up, scale it for more people, and see what the pantry already has for it.',
  how: [
    {
      q: 'How do I find a recipe?',
      steps: [
        'Type a name, an ingredient or a tag in the search box. Or tap **★ Favorites**, **Can make now**, **Missing 1–2** or a meal.',
        'Tap the recipe to open it. A green dot means that the pantry has that ingredient.',
      ],
    },
    {
      q: 'How do I cook for more people?',
      steps: [
        'Open the recipe, and tap **+** or **−** beside **Serves**. **×2** doubles it.',
        'Tap **🍳 Start cooking**, or the button that begins **Add what we need** to put what is missing on the shopping list.',
      ],
    },
    {
      q: 'We have three lasagnas. Can they be one dish?',
      steps: [
        'Open one, tap **Same dish as…** and pick the other. **+ Add another version** writes a new one.',
        'Open the one you like best and tap **★ Make this our usual**.',
      ],
    },
    {
      q: 'How do I send one to Grandma?',
      steps: [
        'Open the recipe and tap **📤 Share**.',
        'Tick a connected family and tap **Send**. For anybody else, tap **📤 Send as text**.',
      ],
    },
    {
      q: 'How do I keep a recipe that was sent to me?',
      steps: [
        'Open it at the top of the list, under **📥 Shared with you**.',
        'Tap **Save to our recipes**.',
      ],
    },
    {
      q: 'How do I take a change back?',
      unordered: true,
      steps: [
        'Tap **Undo** in the message at the bottom.',
        'Later, tap **🕘 Recent changes** and **Undo** beside it. Changes stay there for 30 days.',
      ],
    },
  ],
  who: [
    'Everyone can read, scale, cook and add to the shopping list.',
    'Grown-ups add, change, star, share and delete recipes.',
  ],
  tips: [
    'After a meal, **We made it** notes the day and takes what you used out of the pantry.',
    'Tap **▶** beside a step to hear it read aloud.',
    'An ingredient is scaled if it has a line of its own, with the amount first. Steps, times and pan sizes stay as written.',
  ],
  see: ['cooking', 'recipe-edit', 'recipe-ideas', 'find', 'shopping', 'pantry'],
  words: 'cookbook dish ingredients servings double halve favorite favourite version share undo remove',
};

export const cooking: HelpTopic = {
  id: 'cooking',
  area: 'dinner',
  title: 'Cooking',
  routes: ['/dinner/cooking'],
  what: 'A recipe in big type, one step at a time, on a screen that stays awake. Start on a phone and carry on at the kitchen screen: both show the same step.',
  how: [
    {
      q: 'How do I cook a recipe?',
      steps: [
        'Open it in Recipes and tap **🍳 Start cooking**.',
        'Tick the ingredients as you get them out, and tap **Next →** after each step.',
        'Tap **✅ Done cooking**, then **We made it**.',
      ],
    },
    {
      q: 'How do I set a timer for a step?',
      steps: [
        'Tap the underlined time in the step, or the **⏱️** button below it.',
        'The timer shows in the bar at the top. Tap it for **+1 min**, **⏸ Pause** or **✕ Stop**.',
      ],
    },
    {
      q: 'When will dinner be ready?',
      steps: [
        'Tap **▶ Start the clock**. It counts down each step, and **Done about** tells the time.',
        'It chimes when a step’s time is up. Tap **+5 min** or **Next →**.',
        'If a step always takes longer, tap **✏️ Change time**, set it and tap **Save**.',
      ],
    },
  ],
  who: ['Everyone can cook.', 'Grown-ups change a step’s time and tap **We made it**.'],
  tips: [
    'After two cooks with the clock running, it goes by how long your steps really take.',
    'Hands full? Tap **▶** and the step is read aloud.',
    'A timer rings only on the phone or screen that started it.',
    'Several dishes can be on at once. Tap a dish’s name at the top to switch.',
  ],
  see: ['recipes', 'timers'],
  words: 'cook mode steps timer clock read aloud bake kitchen stop',
};

export const edit: HelpTopic = {
  id: 'recipe-edit',
  area: 'dinner',
  title: 'Adding and changing a recipe',
  routes: ['/dinner/recipes/edit'],
  what: 'Paste a link and the recipe fills itself in, or type it from Grandma’s card.',
  how: [
    {
      q: 'How do I add one from a website?',
      steps: [
        'In Recipes, tap **+ Add recipe**.',
        'Paste the link and tap **Import**.',
        'Look it over, tick its **Meals** and tap **Save recipe**.',
      ],
    },
    {
      q: 'How do I type one in?',
      steps: [
        'Tap **+ Add recipe** and give it a **Name**.',
        'Write the **Ingredients** and the **Steps**, one to a line. Put each amount first, so that it can be scaled.',
        'Tap **📷 Take a picture** or **🖼️ Pick a photo** if you like, then **Save recipe**.',
      ],
    },
    {
      q: 'How do I change one?',
      unordered: true,
      steps: [
        'Open the recipe and tap **Edit**.',
        'Or tap **Update from a link** and **Check the link** to read its page again, and pick what to replace.',
      ],
    },
    {
      q: 'How do I keep recipes from being changed by accident?',
      steps: [
        'In Recipes, tap **🕘 Recent changes**.',
        'Tick **Ask for a grown-up PIN before recipe changes**. One PIN lasts 5 minutes.',
      ],
    },
  ],
  who: ['Grown-ups.'],
  tips: [
    'In a hurry? **Quick add** takes just a name, and the dish is on the wheel at once.',
    'Closing the form throws away what you typed, without asking.',
  ],
  see: ['recipes', 'recipe-share', 'recipe-ideas'],
  words: 'new import link website paste photo picture delete pin nutrition remove',
};

export const share: HelpTopic = {
  id: 'recipe-share',
  area: 'dinner',
  title: 'Saving a recipe from another app',
  routes: ['/dinner/recipes/share'],
  what: 'Seen something good in a video or on a website? Send it straight to your recipes from an Android phone.',
  how: [
    {
      q: 'How do I save it?',
      steps: [
        'In the other app, tap its share button and choose Hobri.',
        'Wait while the recipe is read, and look it over.',
        'Tap **Save recipe**.',
      ],
    },
    {
      q: 'What if Hobri isn’t among the apps to share to?',
      steps: ['Copy the link instead.', 'In Recipes, tap **+ Add recipe**, paste it and tap **Import**.'],
    },
  ],
  who: ['Grown-ups. On a kitchen screen, tap **A grown-up is here** and type your PIN.'],
  tips: ['From a video, only the caption is read, or the recipe page that it links to. Check the amounts.'],
  see: ['recipe-edit', 'recipe-ideas', 'recipes'],
  words: 'tiktok instagram facebook youtube pinterest post video caption send',
};

export const ideas: HelpTopic = {
  id: 'recipe-ideas',
  area: 'dinner',
  title: 'Recipe ideas',
  routes: [],
  open: '/dinner/recipes',
  what: 'A post with no recipe in it is saved as an idea: its name, its picture and the link to the video. It waits among your recipes, tagged **idea · fill in**.',
  how: [
    {
      q: 'How do I turn an idea into a recipe?',
      steps: [
        'Open it, and tap **Open the original recipe** to watch the video.',
        'Tap **Fill it in**, and write the ingredients and steps.',
        'Tap **Save recipe**.',
      ],
    },
    {
      q: 'What does “check it” mean?',
      steps: [
        'That recipe was read from a post’s caption, so an amount may be wrong.',
        'Open it and tap **✓ Looks right**, or **Fix something**.',
      ],
    },
  ],
  who: ['Everyone sees ideas. Grown-ups fill them in.'],
  tips: [
    'An idea stays off the wheel, and out of the lists for the week and for shopping, until it is filled in.',
  ],
  see: ['recipe-share', 'recipe-edit', 'recipes', 'claude'],
  words: 'saved post video later unfinished caption check',
};

export const find: HelpTopic = {
  id: 'find',
  area: 'dinner',
  title: 'Find on the web',
  routes: ['/find'],
  what: 'Search the web for a recipe to keep, or for a video to watch.',
  how: [
    {
      q: 'How do I find a recipe?',
      steps: [
        'Tap **🍲 Recipes**, type what you fancy and tap **🔎 Find**. It can take half a minute.',
        'Tap **Open the page** to read it, or **Save to our recipes**.',
        'Look the recipe over and tap **Save recipe**.',
      ],
    },
    {
      q: 'How do I find a video?',
      steps: ['Tap **▶️ Videos**, type what it is about and tap **🔎 Find**.', 'Tap **▶ Play**.'],
    },
  ],
  who: [
    'Everyone can search, read and play. With kid lock on, a grown-up opens the links.',
    'Grown-ups save recipes.',
  ],
  see: ['recipes', 'assistant-settings'],
  words: 'search internet online video watch look up',
};
