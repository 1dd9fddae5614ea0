import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { Btn } from '@/foundation/ui/Btn';
import { Settling } from '@/foundation/ui/Settling';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { plural } from '@/foundation/words';
import type { GameProps } from '@/kits/games/play/records';
import { Pop } from '@/kits/games/views/Pop';
import { Status } from '../../kit/Status';
import { useWide } from '../../kit/useFit';
import { cardWidth, seatingOf, seatItems, type Seating } from '../kit/table';
import { Centred, Felt, PassCover, Say, Seats } from '../kit/tableViews';
import { useTable } from '../kit/useTable';
import { CMCard, Swatch } from './CMCard';
import { COL_INFO, COLS, sortedHand } from './colourCards';
import { createColourMatch } from './colourMatchGame';
import { deal, handOf, playable, top, type ColourMatchState } from './colourMatchRules';

/**
 * What the window's height must hold besides the top card and the hand, with the row that asks for a colour,
 * and the height of those two in widths.
 */
const AROUND_CARDS = 428;
const TWO_CARDS = 3.15;

function statusOf({ winner, turn }: ColourMatchState, { cpu, names }: Seating): string {
  if (winner !== null) return '';
  if (!cpu) return `${names[turn]}’s turn`;
  return turn === 0 ? 'Your turn!' : '🤖 Thinking…';
}

export function ColorMatch({ opts, onEnd, ...players }: GameProps) {
  const seating = seatingOf(players);
  const table = useTable(onEnd, (ports) =>
    createColourMatch(deal(seating.names.length, Number(opts.hand) || 7), seating, ports),
  );
  const { game, cover, rainbow, line } = useStore(table.state);
  const { width, height } = useWide();
  const w = cardWidth(width, (height - AROUND_CARDS) / TWO_CARDS);

  const acting = table.mayAct();
  const fitting = acting ? playable(game) : [];
  const hand = seating.cpu || acting ? handOf(game, seating.cpu ? 0 : game.turn) : [];
  const topCard = top(game);
  // One card tapped too many must not press the cover's button, which shows the next player's cards.
  return (
    <Settling movedBy={[cover?.seat]} style={s.game}>
      <Seats
        items={seatItems(seating, (seat) => plural(handOf(game, seat).length, 'card'))}
        turn={game.winner === null ? game.turn : -1}
      />
      <Felt>
        <Captioned caption="Take a card">
          <CMCard w={w} on={acting && fitting.length === 0} onPress={table.takeCard} />
        </Captioned>
        <Captioned caption="Top card">
          <Pop key={topCard.id}>
            <CMCard card={topCard} w={w * 1.25} />
          </Pop>
        </Captioned>
        {topCard.kind === 'wild' && (
          <Captioned caption={`Colour: ${COL_INFO[game.col].name}`}>
            <Swatch col={game.col} />
          </Captioned>
        )}
      </Felt>
      {cover ? (
        <PassCover name={seating.names[cover.seat] ?? ''} line={cover.line} onReady={table.uncover} />
      ) : (
        <>
          <View>
            <Say text={line} />
            <Status>{statusOf(game, seating)}</Status>
          </View>
          {rainbow !== null && (
            <Centred>
              {COLS.map((col) => (
                <Tap key={col} label={COL_INFO[col].name} onPress={() => table.pickColour(col)}>
                  <Swatch col={col} />
                </Tap>
              ))}
              <Btn label="Cancel" onPress={table.cancel} />
            </Centred>
          )}
          <Centred label="Your cards">
            {sortedHand(hand).map((card) => (
              <CMCard
                key={card.id}
                card={card}
                w={w}
                on={fitting.includes(card)}
                dim={acting && !fitting.includes(card)}
                onPress={() => table.tapCard(card)}
              />
            ))}
          </Centred>
          {acting && game.drew && (
            <Centred>
              <P bold>The card you took fits! Play it, or:</P>
              <Btn label="Keep it ➡" onPress={table.keep} />
            </Centred>
          )}
        </>
      )}
    </Settling>
  );
}

function Captioned({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View style={s.captioned}>
      {children}
      <P bold>{caption}</P>
    </View>
  );
}

const s = StyleSheet.create({
  game: { gap: 10 },
  captioned: { alignSelf: 'flex-end', alignItems: 'center', gap: 6 },
});
