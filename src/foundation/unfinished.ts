let works = 0;

/** Whether something goes on that a restart would lose, though it has left its screen. */
export const unfinished = (): boolean => works > 0;

/** Counts from the start, since the app is away while somebody chooses a file or takes a picture. */
export async function untilFinished<T>(work: () => Promise<T>): Promise<T> {
  works++;
  try {
    return await work();
  } finally {
    works--;
  }
}
