/*
 * Collects what analytics events tell about the viewer, the subscription and the playback
 * settings. The stores are read anew at each call, so an event describes the moment at which it is
 * sent.
 */
import { store } from '#/store';
import { selectSubscriber, selectSubscriptions } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import type { PlayerContent } from '../types';

/** All other languages are reported as an empty text. */
const languageNames: Record<string, string> = {
  eng: 'English',
  en: 'English',
  swa: 'Swahili',
  sw: 'Swahili',
};

export const genreText = ({ genre }: PlayerContent) => genre.join(',');

export const birthDate = () => selectSubscriber(store.getState())?.dateOfBirth ?? '';

export function viewingProperties(control$: PlayerControlStore) {
  // `||` replaces an empty value too, so Swahili is reported when no track has a value. Only the
  // part before the first space is looked up below: 'eng 2' gives 'English'.
  const audio = control$.get('selectedAudioTrack').value || 'swa';
  const subtitles = control$.get('selectedTextTrack').value ?? '';
  const { height } = control$.get('selectedVideoTrack');
  // Only the first subscription is reported. Without one, its fields become empty texts.
  const [subscription] = selectSubscriptions(store.getState()) ?? [];
  const { name = '', id = '', price, currency } = subscription?.pack ?? {};
  return {
    DateofBirth: birthDate(),
    ContentLanguage: languageNames[audio.split(' ')[0] ?? ''] ?? '',
    VideoResolution: height ? `${height}p` : 'Auto',
    Subtitles: subtitles === 'none' ? 'Off' : subtitles,
    SubscriptionPackage: name,
    SubscriptionPackageId: String(id),
    SubscriptionId: String(subscription?.id ?? ''),
    Amount: price === undefined ? '' : `${price} ${currency ?? ''}`,
    'Full screen': control$.get('fullScreen') ? 'Yes' : 'No',
  };
}
