/** What the server gives the waiting device. */
export interface PairTicket {
  id: string;
  secret: string;
  word: string;
}

/** What the approving phone may know of the request. */
export interface PairRequest {
  word: string;
  name: string;
}
