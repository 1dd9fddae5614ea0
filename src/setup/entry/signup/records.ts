/** The proof of work that the server asks for before it makes a family. */
export interface SignupCheck {
  challenge: string;
  /** How many zero bits the digest must begin with. */
  bits: number;
  expires: string;
}

export interface Proof {
  challenge: string;
  nonce: string;
}

export interface SignupForm {
  householdName: string;
  name: string;
  email: string;
  password: string;
  /** The trap field: people never see it, so only a robot fills it in. */
  website?: string;
}

export interface SignupBody extends SignupForm {
  tz?: string;
  check?: Proof;
}

export const SHORTEST_PASSWORD = 12;
