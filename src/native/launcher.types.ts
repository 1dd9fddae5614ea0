/** Opens other parts of Android. Both calls fail where that can't be done. */
export interface Launcher {
  /** By its intent action, such as "android.settings.SETTINGS". */
  openPage(action: string): Promise<void>;
  openApp(packageId: string): Promise<void>;
}
