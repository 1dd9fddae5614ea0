/** Makes a queue that starts each piece of work when the one before it has succeeded or failed. */
export function workQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(work: () => Promise<T>): Promise<T> => {
    const result = last.then(work, work);
    last = result;
    return result;
  };
}
