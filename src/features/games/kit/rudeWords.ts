/** What letters drawn at random must not spell. */
export const RUDE =
  'ASS BUM COCK CRAP CUM CUNT DAMN DICK FAG FUC FUK NAZI NIG PISS PORN RAPE SEX SHIT SLUT TIT TWAT'.split(
    ' ',
  );
