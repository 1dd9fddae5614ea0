/** What is said of a label such as "🐶 Dog". */
export const wordsOf = (label: string) =>
  label.replace(/\p{Extended_Pictographic}|\uFE0F|\u200D/gu, '').trim();

export const emojiOf = (label: string) => label.replace(wordsOf(label), '').trim();
