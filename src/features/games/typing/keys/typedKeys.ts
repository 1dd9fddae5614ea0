import { normKey } from './layout';

/** Past this many characters the hidden field is emptied. */
const LONGEST = 30;

/** Turns each new text of the hidden field into the keys that were typed. `full` asks for the field to be emptied. */
export function createKeyReader(): (text: string) => { keys: string[]; full: boolean } {
  let last = '';
  return (text) => {
    // A phone silently skips emptying the field when another key arrives first.
    const keptOldText = text.startsWith(last) || text === last.slice(0, -1);
    const before = last.length > LONGEST && !keptOldText ? '' : last;
    last = text;
    const keys = addedTo(before, text).flatMap((typed) => normKey(typed) ?? []);
    return { keys, full: text.length > LONGEST };
  };
}

function addedTo(before: string, text: string): string[] {
  if (text.length <= before.length) return [];
  return text.startsWith(before) ? Array.from(text.slice(before.length)) : [...text].slice(-1);
}
