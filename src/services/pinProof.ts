export interface PinProof {
  requestId: string;
  token: string;
}

/** Not a route parameter, because the browser's forward button would reopen "SetPin" with an old token. */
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
