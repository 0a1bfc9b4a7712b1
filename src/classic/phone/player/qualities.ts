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

/** Offered for every stream. If the stream has other qualities, `pictureFor` finds the closest one. */
const ladder = [
  quality(0, 720, 4_700_000),
  quality(1, 540, 2_200_000),
  quality(2, 360, 800_000),
  quality(3, 270, 40_000),
  quality(4, 0, 4_700_000),
];

/** Qualities of at least this height are only for signed-in viewers. */
const HIGH = 720;

/** Returns the stream's highest quality that isn't above the wanted one, or else its lowest. */
export function pictureFor(wanted: QualityEntry, offered: QualityEntry[]) {
  if (!wanted.height) return offered.find(({ height }) => !height) ?? wanted;
  const pictures = offered.filter(({ height }) => height);
  return pictures.findLast(({ height }) => height <= wanted.height) ?? pictures[0] ?? wanted;
}

const lastChosen = () =>
  LocalStorageService.getItem<QualityEntry>(AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY);

/** Returns the lowest height in `ladder` that isn't below the given one, or 0 for "Auto". */
const ladderHeightFor = ({ height }: QualityEntry) =>
  ladder.findLast((entry) => height && entry.height && entry.height >= height)?.height ?? 0;

const play = (control$: PlayerControlStore, wanted: QualityEntry) =>
  control$.set('selectedVideoTrack', pictureFor(wanted, control$.get('videoTracks')));

/** Applies the quality that the viewer chose last, whichever film or episode they chose it for. */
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
  const chosen = lastChosen()?.height ?? ladderHeightFor(playing);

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
