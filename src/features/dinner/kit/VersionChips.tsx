import type { DishVersion } from '../recipes/records';
import { Chip, Chips } from './buttons';
import { versionTitle } from './dishes';

interface Props {
  versions: DishVersion[];
  chosenId: string;
  onChoose: (id: string) => unknown;
}

/** The versions of a dish that has several, the usual one first and starred. */
export function VersionChips({ versions, chosenId, onChoose }: Props) {
  if (versions.length < 2) return null;
  const usualFirst = [...versions].sort((a, b) => Number(!!b.usual) - Number(!!a.usual));
  return (
    <Chips>
      {usualFirst.map((version) => (
        <Chip
          key={version.id}
          label={versionTitle(version)}
          on={version.id === chosenId}
          onPress={() => onChoose(version.id)}
        />
      ))}
    </Chips>
  );
}
