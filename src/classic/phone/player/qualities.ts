import { refusalToast } from '#/components';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { getText, useText } from '#/localisation';
import { LocalStorageService } from '#/platform/storage';
import type { PlayerControlStore } from '#/player/controlStore';
import type { OptionList } from '#/player/controls/useOptionLists';
import type { QualityEntry } from '#/player/tracks/entries';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { useField, useFieldChange } from '#/utils/observableRecord';
import { usePlayer } from './parts';

const quality = (index: number, height: number, bitrate: number): QualityEntry => ({
  index,
  height,
  bitrate,
  type: height ? 'resolution' : 'auto',
  disabled: false,
});

/** The same for every stream. */
const ladder = [
  quality(0, 720, 4_700_000),
  quality(1, 540, 2_200_000),
  quality(2, 360, 800_000),
  quality(3, 270, 40_000),
  quality(4, 0, 4_700_000),
];

/** From this height on a picture is for viewers who have signed in. */
const HIGH = 720;

/** The best picture of a stream that isn't higher than the wanted one, or else its lowest. */
export function pictureFor(wanted: QualityEntry, offered: QualityEntry[]) {
  if (!wanted.height) return offered.find(({ height }) => !height) ?? wanted;
  const pictures = offered.filter(({ height }) => height);
  return pictures.findLast(({ height }) => height <= wanted.height) ?? pictures[0] ?? wanted;
}

const lastChosen = () =>
  LocalStorageService.getItem<QualityEntry>(AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY);

/** The row of the ladder for a picture that was chosen elsewhere. */
const rowFor = ({ height }: QualityEntry) =>
  ladder.findLast((entry) => height && entry.height && entry.height >= height)?.height ?? 0;

const play = (control$: PlayerControlStore, wanted: QualityEntry) =>
  control$.set('selectedVideoTrack', pictureFor(wanted, control$.get('videoTracks')));

/** Every title begins with the quality that was chosen last, whichever title that was for. */
export function useLastQuality() {
  const { control$ } = usePlayer();
  useFieldChange(control$, 'videoTracks', () => {
    const wanted = lastChosen();
    if (wanted) play(control$, wanted);
  });
}

export function useQualities(): OptionList {
  const text = useText();
  const { control$ } = usePlayer();
  const playing = useField(control$, 'selectedVideoTrack');
  const chosen = lastChosen()?.height ?? rowFor(playing);

  function choose(wanted: QualityEntry) {
    if (Number(wanted.height) >= HIGH && !selectIsSignedIn(store.getState())) {
      refusalToast(getText('resolutionCapping'));
      return;
    }
    LocalStorageService.setItem(AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY, wanted);
    play(control$, wanted);
  }
  return {
    title: text('videoTrack'),
    options: ladder.map((entry) => ({
      key: entry.index,
      label: entry.height ? `${entry.height}P` : text('Auto'),
      isChosen: entry.height === chosen,
      choose: () => choose(entry),
    })),
  };
}
