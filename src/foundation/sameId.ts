type Id = string | number | null | undefined;

/** Whether both name the same thing. The server may send an id as a number, and an address always has it as text. */
export const sameId = (a: Id, b: Id): boolean => String(a ?? '') === String(b ?? '');
