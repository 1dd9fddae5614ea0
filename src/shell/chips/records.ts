/** A family board game that waits for this family. */
export interface TurnGameAttention {
  id: string;
  text: string;
}

/** The answer of GET /v1/turn-games/attention. */
export interface AttentionAnswer {
  items: TurnGameAttention[];
}
