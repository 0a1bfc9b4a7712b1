import { base64ToUint8Array } from '#/utils/cipher';

/** Exchanges what an Apple device says about itself for the key of a stream. */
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
