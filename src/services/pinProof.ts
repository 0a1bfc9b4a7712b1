export interface PinProof {
  requestId: string;
  token: string;
}

let handedOver: PinProof | undefined;

/** For the page where the viewer gave the proof: it opens "SetPin" then. A token has no business among parameters. */
export function handOverPinProof(proof: PinProof) {
  handedOver = proof;
}

/** For "SetPin". The proof is good for one visit. */
export function takePinProof() {
  const proof = handedOver;
  handedOver = undefined;
  return proof;
}
