import type { HelpArea } from './records';

/** In the order of the help index. */
export const AREAS: readonly HelpArea[] = [
  { key: 'start', title: 'Getting started', icon: '👋' },
  { key: 'home', title: 'Home screen', icon: '⌂' },
  { key: 'family', title: 'Family and devices', icon: '👨‍👩‍👦' },
  { key: 'admin', title: 'Admin and settings', icon: '⚙' },
  { key: 'screen', title: 'Kitchen screen', icon: '🖥️' },
  { key: 'assistant', title: 'Ask Hobri (AI assistant)', icon: '💬' },
  { key: 'claude', title: 'Claude', icon: '🤖' },
  { key: 'chores', title: 'Chores', icon: '✅' },
  { key: 'bank', title: 'Bank', icon: '🏦' },
  { key: 'beat', title: 'Beat the Clock', icon: '⏱️' },
  { key: 'routines', title: 'Routines', icon: '🛏️' },
  { key: 'timers', title: 'Timers and alarms', icon: '⏰' },
  { key: 'games', title: 'Games and learning', icon: '🎮' },
  { key: 'books', title: 'Books', icon: '📚' },
  { key: 'dinner', title: 'Dinner', icon: '🍽️' },
  { key: 'lists', title: 'Lists', icon: '📝' },
  { key: 'notes', title: 'Notes', icon: '🗒️' },
  { key: 'board', title: 'To-do board', icon: '📋' },
  { key: 'storage', title: 'Storage room', icon: '📦' },
  { key: 'calendar', title: 'Calendar', icon: '📅' },
  { key: 'home_care', title: 'Home care', icon: '🏠' },
  { key: 'garden', title: 'Garden', icon: '🌱' },
  { key: 'school', title: 'School', icon: '🏫' },
  { key: 'pdfs', title: 'PDFs', icon: '📄' },
  { key: 'draw', title: 'Draw', icon: '🎨' },
  { key: 'photos', title: 'Photos', icon: '🖼️' },
  { key: 'music', title: 'Music', icon: '🎵' },
  { key: 'cards', title: 'Cards', icon: '💌' },
  { key: 'smart_home', title: 'Smart home and cameras', icon: '💡' },
  { key: 'voices', title: 'Voices', icon: '🔊' },
];

export function areaOf(topic: { area: string }): HelpArea | undefined {
  return AREAS.find((area) => area.key === topic.area);
}
