export interface PinProof {
  requestId: string;
  token: string;
}

let handedOver: PinProof | undefined;

/**
 * Hands the proof to "SetPin", the page that opens next. Not by route parameters: the navigation state would keep the
 * token.
 */
export function handOverPinProof(proof: PinProof) {
  handedOver = proof;
}

/** Returns the proof only once: a later visit of "SetPin" needs a new one. */
export function takePinProof() {
  const proof = handedOver;
  handedOver = undefined;
  return proof;
}
