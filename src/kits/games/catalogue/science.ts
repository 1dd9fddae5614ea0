export const SCIENCE_TOPICS = [
  { key: 'living', emoji: '🌱', title: 'Living things' },
  { key: 'animals', emoji: '🐾', title: 'Animals' },
  { key: 'body', emoji: '👀', title: 'My body' },
  { key: 'weather', emoji: '🌦️', title: 'Weather and sky' },
  { key: 'forces', emoji: '🛒', title: 'Push, pull and stuff' },
  { key: 'earth', emoji: '🌍', title: 'Our Earth' },
] as const;
