export interface PinProof {
  requestId: string;
  token: string;
}

let handedOver: PinProof | undefined;

/**
 * Passes on the proof that the viewer has just entered their PIN or a one-time code. The page "SetPin", which opens
 * next, takes it from here and not from route parameters: the browser's forward button restores these, so the token
 * would stay in memory.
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
