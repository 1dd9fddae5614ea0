export const LONGEST_TYPED_CODE = 20;
const CODE_LENGTH = 12;

const bare = (code: string) => code.replace(/[^a-z0-9]/gi, '');

/** Dashes, spaces and the like are ignored. */
export const isWholeCode = (typed: string) => bare(typed).length === CODE_LENGTH;

/** "ABCD-EFGH-JKMN". */
export const grouped = (code: string) => bare(code).replace(/(.{4})(?=.)/g, '$1-');

export const inviteRoute = (code: string) => `/photos/connections?code=${bare(code)}`;
