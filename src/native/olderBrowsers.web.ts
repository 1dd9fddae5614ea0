/** Gives a browser what it lacks, hidden from `for … in` as its own things are. */
function add(owner: object, things: object & ThisType<unknown[]>): void {
  for (const [name, value] of Object.entries(things)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

type Fits = (item: unknown, index: number, all: unknown[]) => unknown;

// Browsers from before 2022 lack these, and the app and its router use them at every tap.
add(Array.prototype, {
  at(index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLastIndex(fits: Fits) {
    let index = this.length - 1;
    while (index >= 0 && !fits(this[index], index, this)) index--;
    return index;
  },
  findLast(fits: Fits) {
    return this[this.findLastIndex(fits)];
  },
});
add(Object, {
  hasOwn: (owner: object, name: PropertyKey) => Object.prototype.hasOwnProperty.call(owner, name),
});
