import { sha256 } from '@noble/hashes/sha2.js';
import { sha256Words, utf8 } from '@/foundation/crypto/sha256';
import { race, type Rows } from './harness';

// Candidates like those of the sign-up's proof of work. Each side gets its own kind of input ready made;
// ours pays for the copy that its padding makes necessary.
const lists = Array.from({ length: 256 }, (_, n) =>
  utf8(`4f9c1d27b0e8a6534f9c1d27b0e8a653:${n.toString(36)}`),
);
const arrays = lists.map((bytes) => Uint8Array.from(bytes));

export const rows: Rows = () => [
  race(
    'sha256Words, one block',
    (turn) => sha256Words(lists[turn % lists.length]!.slice()),
    '@noble/hashes',
    (turn) => sha256(arrays[turn % arrays.length]!),
  ),
];
