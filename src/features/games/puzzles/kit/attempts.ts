/** The result of the first attempt that has one. It throws `failure` when none has. */
export function firstThatWorks<Result>(most: number, failure: string, attempt: () => Result | null): Result {
  for (let tried = 0; tried < most; tried++) {
    const result = attempt();
    if (result) return result;
  }
  throw new Error(failure);
}
