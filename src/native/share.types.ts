/** "shared" once the share sheet is done, whatever was chosen in it; "copied" where the clipboard stood in. */
type ShareOutcome = 'shared' | 'copied' | 'none';

export type ShareText = (text: string) => Promise<ShareOutcome>;
