let warnings = new AbortController();

/** Aborts when the warnings that hold now are to end. */
export const warningsEnd = (): AbortSignal => warnings.signal;

/** Has the page close or reload without a question. Should it stay open after all, later warnings hold. */
export function endWarnings(): void {
  warnings.abort();
  warnings = new AbortController();
}
