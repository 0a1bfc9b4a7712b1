import { base64ToUint8Array } from '#/utils/cipher';

/** `spc` is the licence request that the Apple device has created for the stream, in base64. */
export async function fetchFairplayDRMLicense(
  spc: string,
  licenseUrl: string,
  authorization: string,
): Promise<string> {
  const answer = await fetch(licenseUrl, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/octet-stream',
      'nv-authorizations': authorization,
    },
    body: base64ToUint8Array(spc),
  });
  const { CkcMessage } = await answer.json();
  if (!CkcMessage) throw new Error('No licence');
  return CkcMessage;
}
