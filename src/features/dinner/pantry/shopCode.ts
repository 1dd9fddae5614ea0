export const LONGEST_CODE = 14;

/** Only the shape is checked: telling the code families apart is the server's work. */
export const isShopCode = (text: string) => /^\d{8,14}$/.test(text);
