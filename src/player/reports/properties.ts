import { store } from '#/store';
import { selectSubscriber, selectSubscriptions } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import type { PlayerContent } from '../types';

/** The names of languages in the reports. Any other language is reported as an empty text. */
const languageNames: Record<string, string> = {
  eng: 'English',
  en: 'English',
  swa: 'Swahili',
  sw: 'Swahili',
};

export const genreText = ({ genre }: PlayerContent) => genre.join(',');

export const birthDate = () => selectSubscriber(store.getState())?.dateOfBirth ?? '';

/** The viewer's settings and subscription, for the playback events of both players. */
export function viewingProperties(control$: PlayerControlStore) {
  const audio = control$.get('selectedAudioTrack').value || 'swa';
  const subtitles = control$.get('selectedTextTrack').value ?? '';
  const { height } = control$.get('selectedVideoTrack');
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
