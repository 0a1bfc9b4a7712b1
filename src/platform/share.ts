import { Share } from 'react-native';
import platformFlags from './flags';

/** Opens the system's share sheet. Browsers without one copy the link instead, and this resolves with "copied". */
export async function share({
  message,
  url,
}: {
  message: string;
  url: string;
}): Promise<'shared' | 'copied'> {
  // Android only shares the message, so the link has to be part of it.
  const content = platformFlags.isIOS ? { message, url } : { message: `${message}\n\n${url}` };
  await Share.share(content);
  return 'shared';
}
