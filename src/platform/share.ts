import { Share } from 'react-native';
import platformFlags from './flags';

/** Hands a link with some words to another app. Resolves with "copied" where that is all that can be done. */
export async function share({
  message,
  url,
}: {
  message: string;
  url: string;
}): Promise<'shared' | 'copied'> {
  // Android's apps are given one text, nothing beside it.
  const content = platformFlags.isIOS ? { message, url } : { message: `${message}\n\n${url}` };
  await Share.share(content);
  return 'shared';
}
