/*
 * Draws the picture crossword and passes each tap on to the game made by createCrossword. The grid
 * is made first, and the component that solves it keeps one game for that grid. All play state
 * lives in the game's store: a tap calls a method of the game, the store changes, and the board,
 * clues, tiles and instruction are drawn again from it.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { useStore } from 'zustand';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { READING, RIGHT } from '@/kits/games/views/look';
import { Pop } from '@/kits/games/views/Pop';
import { usePlayVoice } from '../../kit/playVoice';
import { Big } from '../kit/Big';
import { Glyph } from '../kit/boardViews';
import { Made } from '../kit/Made';
import { Puzzle, useRoom } from '../kit/Puzzle';
import { HintButton, KeyTiles, Tools } from '../kit/tools';
import { CrosswordBoard } from './CrosswordBoard';
import { createCrossword } from './crosswordGame';
import { makeCrossword, type CrosswordGrid, type CrosswordWord } from './crosswordGrid';

const OPENING = 'Picture crossword! Spell the word for each picture. ';

const wayOf = ({ down }: CrosswordWord) => (down ? 'down' : 'across');

export function Crossword({ mode, onEnd }: GameProps) {
  return <Made by={() => makeCrossword(mode)}>{(grid) => <Solving grid={grid} onEnd={onEnd} />}</Made>;
}

function Solving({ grid, onEnd }: { grid: CrosswordGrid; onEnd: GameProps['onEnd'] }) {
  const voice = usePlayVoice();
  const later = useLater();
  const room = useRoom({ cap: 520, narrowReserve: 420, beside: 400 });
  // The game is created on the first render only, as it holds the player's letters and the count
  // of hints. A grid or onEnd passed in later would not reach it.
  const [game] = useState(() => createCrossword(grid, { later, onEnd, say: voice.say }));
  const { sheet, current, tiles, picked, wrong } = useStore(game.state);

  // The longer side of the grid decides, so that the squares stay square and both directions fit.
  // With 520 px in a wide room, a grid of 5 by 8 gets floor(520 / 8) = 65. With 340 px in a narrow
  // one, a grid of 5 by 5 would get 68 and is held at 52.
  const side = Math.min(room.wide ? 76 : 52, Math.floor(room.px / Math.max(grid.rows, grid.cols)));
  const task = `Number ${current.n}, going ${wayOf(current)}. What is this picture? Tap the letters to spell it. Tap Hear it to hear the word.`;
  // The word itself serves as the key, which works because placeWords never puts the same word
  // into a grid twice. Finished words keep their chip, but game.pick ignores a tap on them.
  const clues = (
    <Tools>
      {grid.words.map((word) => (
        <ClueChip
          key={word.w}
          word={word}
          current={word === current}
          done={sheet.finished.includes(word)}
          onPress={() => game.pick(word)}
        />
      ))}
    </Tools>
  );
  return (
    <Puzzle
      room={room}
      voice={voice}
      instruction={picked ? task : OPENING + task}
      board={
        <CrosswordBoard
          sheet={sheet}
          current={current}
          wrong={wrong}
          side={side}
          least={room.wide ? room.px : 0}
          onPress={game.pickAt}
        />
      }
    >
      {room.wide && clues}
      <Tools>
        <Pop key={current.w}>
          <Glyph size={room.wide ? 110 : 56}>{current.e}</Glyph>
        </Pop>
        <Big emoji="🔊" label="Hear it" color={c.sky} onPress={() => voice.say(current.w.toLowerCase())} />
      </Tools>
      <KeyTiles
        label="Letters"
        side={60}
        keys={tiles.map((face) => ({ face, onPress: () => game.enter(face) }))}
      />
      <Tools>
        <Big rapid emoji="⌫" label="Erase" color={c.slate} onPress={game.erase} />
        <HintButton onPress={game.hint} />
      </Tools>
      {/* On a phone these come last, so that the board and the letters are in sight together. */}
      {!room.wide && clues}
    </Puzzle>
  );
}

interface ChipProps {
  word: CrosswordWord;
  current: boolean;
  done: boolean;
  onPress: () => void;
}

/**
 * The label carries number, direction and "done" as words, since the arrow and the tick are only
 * drawn. When a chip is both current and done, as in the pause after a word is finished, the done
 * colours win because they come last in the style list.
 */
function ClueChip({ word, current, done, onPress }: ChipProps) {
  return (
    <Tap
      label={`${word.n} ${wayOf(word)}${done ? ', done' : ''}`}
      on={current}
      onPress={onPress}
      style={[s.chip, current && s.current, done && s.done]}
    >
      <Text style={[s.number, (current || done) && s.onTint]}>{`${word.n}${word.down ? '⬇️' : '➡️'}`}</Text>
      <Glyph size={30}>{word.e}</Glyph>
      {done && <Glyph size={16}>✅</Glyph>}
    </Tap>
  );
}

const s = themed(() => ({
  chip: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 14,
    borderWidth: 3,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  current: { borderColor: c.mustard, backgroundColor: READING },
  done: { borderColor: c.basil, backgroundColor: RIGHT },
  number: { fontSize: 16, fontWeight: '800', color: c.ink },
  onTint: { color: HUE.ink },
}));
