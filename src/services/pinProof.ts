export interface PinProof {
  requestId: string;
  token: string;
}

/** With a route parameter instead, the browser's forward button would reopen the page with the old token. */
let handedOver: PinProof | undefined;

/** Gives the page "SetPin" the proof that the viewer has entered their PIN or a one-time code. */
export function handOverPinProof(proof: PinProof) {
  handedOver = proof;
}

/** Returns the proof only once, so each visit of "SetPin" needs a new one. */
export function takePinProof() {
  const proof = handedOver;
  handedOver = undefined;
  return proof;
}
