import type { Page } from 'playwright-core';
import { encipher } from '../demo/accounts/secrets';
import { passwordKey } from '../demo/keys';

/** Signs in a viewer of the demo platform and returns what the app then has in its storage. */
export async function signedIn(platformUrl: string, email = 'viewer@example.com') {
  const password = encipher('Mivo1234', Buffer.from(passwordKey, 'base64'));
  const answer = await fetch(`${platformUrl}login/auth/v1/pub/login`, {
    method: 'POST',
    body: JSON.stringify({ email, password }),
  });
  const { userDetails, accessToken, refreshToken } = (await answer.json()).data;
  return { TOKEN_DETAILS: { accessToken, refreshToken }, SUBSCRIBER_INFO: userDetails };
}

type Session = Awaited<ReturnType<typeof signedIn>>;

/** Starts a playback session for another device of the same viewer. */
export const watchOnTablet = (platformUrl: string, { TOKEN_DETAILS }: Session) =>
  fetch(`${platformUrl}playback-session/v1/initialize`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({
      deviceId: 'tablet',
      contentDtl: Buffer.from('content:harbour-lights').toString('base64url'),
    }),
  });

/** Reports that the viewer has watched the first 10 seconds of a title. */
export const beginTitle = (platformUrl: string, { TOKEN_DETAILS }: Session, contentId: string) =>
  fetch(`${platformUrl}subscriber-activity-producer/v3/subscriber-continue-watch`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({ contentId, contentType: 'VOD', watchDuration: 10 }),
  });

/** Sets the language of the viewer's second profile, Zuri, to Swahili. */
export const speakSwahili = (platformUrl: string, { TOKEN_DETAILS, SUBSCRIBER_INFO }: Session) =>
  fetch(`${platformUrl}login/v1/profile/${SUBSCRIBER_INFO.customerId}/edit/502`, {
    method: 'PUT',
    headers: { Authorization: `Bearer ${TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({ profileName: 'Zuri', appLanguage: 'swa' }),
  });

/** Confirms the pairing code of a television, as the viewer's phone would. */
export const pairTelevision = (
  platformUrl: string,
  { TOKEN_DETAILS }: Session,
  code: string | null,
) =>
  fetch(`${platformUrl}login/v1/smart-tv/validate`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({ code }),
  });

/** Closes the sign-in page that opens for guests at the start. */
export const closeWelcome = (page: Page) => page.getByRole('button', { name: 'Close' }).click();
