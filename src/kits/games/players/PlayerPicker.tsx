import type { GamesInfo, PlayerChoice } from '../records';
import { togglePlayer } from './choice';
import { PersonPills } from './PersonPills';

interface Props {
  info: GamesInfo;
  max: number;
  min?: number;
  value: PlayerChoice;
  onChange: (choice: PlayerChoice) => unknown;
}

export function PlayerPicker({ info: { people, role, me }, max, min, value, onChange }: Props) {
  return (
    <PersonPills
      people={people}
      value={value}
      me={me}
      onToggle={(id) => onChange(togglePlayer({ role, me, max, min, value, id }))}
    />
  );
}
