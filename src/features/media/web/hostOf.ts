/** "https://www.example.com/pancakes" as "example.com". */
export function hostOf(url: string): string {
  return url.replace(/^https?:\/\/(www\.)?/i, '').replace(/\/.*/s, '');
}
