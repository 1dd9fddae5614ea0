export type StepKey = 'pin' | 'place' | 'kids' | 'birthdays';

/** The answer of GET /v1/start. */
export interface StartRecord {
  show: boolean;
  /** True when done. A step that is missing doesn't apply to this household. */
  steps?: Partial<Record<StepKey, boolean>>;
}
