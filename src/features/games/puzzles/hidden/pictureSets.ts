const emojiOf = (text: string) => text.trim().split(/\s+/);

/** Emoji that look much the same upside down. */
export const SAME_TURNED = new Set(
  emojiOf('☀️ ⚽ ⚾ 🎾 🏐 🏀 🎲 👓 📎 🧦 🥚 🍬 🥒 🥖 🥜 🥓 🥔 🥯 🍪 🍩 🥨 🥝 🥥'),
);

/** What the pictures of spot the difference are made of. */
export const PICTURE_SETS = {
  animals: emojiOf(`
    🐶 🐱 🐭 🐹 🐰 🦊 🐻 🐼 🐨 🐯 🦁 🐮 🐷 🐸 🐵 🐔 🐧 🐦 🐤 🦆 🦉 🐴 🦄 🐝 🐛 🦋 🐌 🐞 🐢 🐍
    🦎 🐙 🦑 🦀 🐠 🐟 🐬 🐳 🦈 🐊 🦓 🦒 🐘 🦏 🐪 🦘 🐑 🐐 🦌 🐕 🐈 🐓 🦃 🦚 🦜 🦢 🐇 🦔`),
  food: emojiOf(`
    🍏 🍎 🍐 🍊 🍋 🍌 🍉 🍇 🍓 🍈 🍒 🍑 🥭 🍍 🥥 🥝 🍅 🍆 🥑 🥦 🥒 🌽 🥕 🥔 🥐 🥯 🍞 🥖 🧀 🥚
    🥞 🥓 🍗 🌭 🍔 🍟 🍕 🥪 🌮 🌯 🥗 🍝 🍜 🍣 🍤 🍦 🍩 🍪 🎂 🍰 🧁 🍫 🍬 🍭 🍿 🥨 🥜`),
  things: emojiOf(`
    ⚽ 🏀 🏈 ⚾ 🎾 🏐 🎱 🎯 🎮 🎲 🧩 🧸 🎨 🎸 🎺 🥁 🚗 🚕 🚌 🚓 🚑 🚒 🚜 🚲 🛴 🚀 ✈️ 🚁 ⛵ 🚂
    ⏰ 💡 🔑 🎈 🎁 📚 ✏️ ✂️ 📎 🔔 🎩 👑 👓 🧢 👟 🧦 ☂️ ⭐ 🌙 ☀️ 🌈 ⛄ 🔥 🌵 🌻 🍄`),
};

/** Find-it has a few more. */
export const FIND_SETS = {
  animals: [...PICTURE_SETS.animals, '🦥', '🦦'],
  food: PICTURE_SETS.food.flatMap((emoji) => {
    if (emoji === '🥕') return [emoji, '🧄'];
    return emoji === '🥞' ? [emoji, '🧇'] : [emoji];
  }),
  things: PICTURE_SETS.things,
};
