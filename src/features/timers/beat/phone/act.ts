/** Does a call for the grown-up's page, shows how it went and loads again. Returns whether it went through. */
export type Act = (work: () => Promise<unknown>, note?: string) => Promise<boolean>;
