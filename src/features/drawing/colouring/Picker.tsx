/*
 * Shows each entry of PAGES as a pressable card holding its picture at 270 by 189, coloured with
 * whatever draft is stored under the page's key. Pressing a card pushes the drawing route with the
 * key as its one parameter, not the page object.
 */
import { router } from 'expo-router';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { pageDrafts } from '../kit/drafts';
import { DrawShell } from '../kit/DrawShell';
import { PictureCard, PictureCards } from '../kit/PictureCards';
import { PAGES } from './pages';
import { ColorPicture } from './pageViews';

export function Picker() {
  // Makes the tiles redraw with the latest drafts on coming back from a page.
  useFocused();
  return (
    <DrawShell title="Colouring pages">
      <PictureCards>
        {PAGES.map((page) => (
          <PictureCard
            key={page.key}
            of={page}
            spoken={`Colour the ${page.name}`}
            onPress={() => router.push({ pathname: '/draw/color', params: { page: page.key } })}
          >
            <ColorPicture page={page} ops={pageDrafts.get(page.key)} width={270} height={189} />
          </PictureCard>
        ))}
      </PictureCards>
    </DrawShell>
  );
}
