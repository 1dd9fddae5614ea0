import type { HelpTopic } from '../records';
import * as admin from './admin';
import * as assistants from './assistants';
import * as bank from './bank';
import * as boardGames from './boardGames';
import * as broadcasts from './broadcasts';
import * as calendar from './calendar';
import * as cards from './cards';
import * as dinner from './dinner';
import * as drawing from './drawing';
import * as family from './family';
import * as frames from './frames';
import * as games from './games';
import * as home from './home';
import * as household from './household';
import * as kitchenScreen from './kitchenScreen';
import * as learning from './learning';
import * as library from './library';
import * as photos from './photos';
import * as life from './life';
import * as races from './races';
import * as recipes from './recipes';
import * as smartHome from './smartHome';
import * as staff from './staff';
import { start } from './start';
import * as timers from './timers';

export const HELP_CORE: readonly HelpTopic[] = [
  start,
  home.home,
  home.weather,
  family.invites,
  family.pairing,
  admin.admin,
  admin.familySettings,
  admin.display,
  admin.tiles,
  admin.me,
  admin.signOut,
  admin.starter,
  family.devices,
  staff.families,
  staff.releases,
  admin.support,
  staff.support,
  admin.audit,
  assistants.claude,
  assistants.assistant,
  assistants.settings,
  family.family,
  timers.voices,
  kitchenScreen.turns,
  kitchenScreen.cornerMenu,
  kitchenScreen.nightSleep,
  kitchenScreen.offline,
  kitchenScreen.updates,
  frames.frameSetup,
  frames.iphoneSetup,
  frames.frameManual,
  frames.remoteSetup,
];

export const HELP_KIDS: readonly HelpTopic[] = [
  bank.chores,
  bank.bank,
  bank.settings,
  bank.owe,
  races.beat,
  races.routines,
  races.routineStats,
  races.routineSettings,
  timers.timers,
  games.games,
  learning.learn,
  life.life,
  life.family,
  life.settings,
  drawing.pictionary,
  learning.learnReading,
  learning.learnMath,
  games.puzzles,
  boardGames.learnChess,
  games.typing,
  library.books,
  library.story,
  boardGames.families,
  boardGames.familyGame,
  bank.computerTime,
  broadcasts.broadcast,
  broadcasts.fromGoogleHome,
];

export const HELP_DINNER: readonly HelpTopic[] = [
  dinner.dinner,
  dinner.week,
  recipes.find,
  recipes.recipes,
  recipes.cooking,
  recipes.edit,
  recipes.share,
  recipes.ideas,
  dinner.places,
  dinner.shopping,
  dinner.pantry,
];

export const HELP_ORGANISE: readonly HelpTopic[] = [
  household.lists,
  household.notes,
  household.board,
  household.storage,
  calendar.calendar,
  calendar.settings,
  calendar.sync,
  calendar.countdowns,
  household.homeCare,
  household.garden,
  calendar.school,
  calendar.schoolSettings,
  library.pdfs,
  calendar.birthdays,
];

export const HELP_MEDIA: readonly HelpTopic[] = [
  drawing.draw,
  drawing.coloring,
  drawing.gallery,
  drawing.lessons,
  drawing.writing,
  drawing.mindMaps,
  photos.photos,
  photos.oldFrame,
  photos.settings,
  photos.slideshow,
  photos.connections,
  library.music,
  cards.cards,
  home.webPage,
  cards.ideas,
  smartHome.smartHome,
  smartHome.settings,
  smartHome.cameras,
  smartHome.nestDoorbell,
  broadcasts.googleSpeakers,
  smartHome.houseRequests,
];
