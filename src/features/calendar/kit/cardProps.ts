/** What a settings screen gives each of its cards. */
export interface CardProps {
  /** Does the work and loads again. A failure goes to the screen's error line and returns false. */
  write: (work: () => unknown) => Promise<boolean>;
}
