/** Opens the system's installer on a downloaded package. Null where Android packages mean nothing. */
export type OpenInstaller = ((file: string) => Promise<void>) | null;
