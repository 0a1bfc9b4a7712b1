export interface PinProof {
  requestId: string;
  token: string;
}

let handedOver: PinProof | undefined;

/**
 * Call this before opening "SetPin", which needs the proof. As a route parameter, the token would appear in the URL.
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
