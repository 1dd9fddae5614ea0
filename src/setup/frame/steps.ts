export const STEPS = [
  { id: 'download', label: 'Get Hobri from your family’s server' },
  { id: 'push', label: 'Copy Hobri to the frame' },
  { id: 'install', label: 'Install Hobri' },
  { id: 'home', label: 'Make Hobri the frame’s home screen' },
  { id: 'bars', label: 'Hide the system bars' },
  { id: 'photos', label: 'Look for photos from the frame’s old app' },
  { id: 'owner', label: 'Let Hobri update itself and lock remote setup' },
  { id: 'start', label: 'Start Hobri' },
  { id: 'pair', label: 'Approve the frame as a kitchen screen' },
  { id: 'close', label: 'Close remote setup' },
] as const;

export type SetupStep = (typeof STEPS)[number];
export type StepId = SetupStep['id'];
export type StepStatus = 'todo' | 'doing' | 'done' | 'skip' | 'warn' | 'fail';

export interface StepState {
  status: StepStatus;
  note?: string;
}

/** A step that is not listed is still to do. */
export type StepStates = Partial<Record<StepId, StepState>>;

/** A step went wrong. The message is for the user; `detail` is what the frame said. */
export class SetupError extends Error {
  constructor(
    message: string,
    readonly step: StepId,
    readonly detail = '',
  ) {
    super(message);
  }
}

const TAIL_LINES = 3;
const TAIL_LENGTH = 300;

/** The end of a command's output, where Android says what was wrong. */
export function tail(output: string): string {
  return output.trim().split('\n').slice(-TAIL_LINES).join(' ').slice(0, TAIL_LENGTH);
}
