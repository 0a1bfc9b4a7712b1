export interface PinProof {
  requestId: string;
  token: string;
}

let handedOver: PinProof | undefined;

/**
 * Passes the proof that the viewer has entered their PIN or a one-time code to the page "SetPin", which opens next. The
 * proof isn't passed in route parameters: the browser's forward button would restore them together with the token.
 */
export function handOverPinProof(proof: PinProof) {
  handedOver = proof;
}

/** Returns the proof only once, so each visit of "SetPin" needs a new one. */
export function takePinProof() {
  const proof = handedOver;
  handedOver = undefined;
  return proof;
}
