/*
 * Builds the lists of choices for the player's option panels. Each list takes its entries and the
 * chosen one from the control store with `useField`, so a choice only has to write to the store
 * for the mark to move. An accepted choice is also logged for analytics. `useOptionLists` picks
 * the lists that `optionPanels` names for the open panel.
 */
import { gaEvents } from '#/analytics';
import { refusalToast } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { defaultSubtitleValue, type PlayerModalType } from '../constants';
import { usePlayer } from '../PlayerContext';
import type { AudioEntry, SubtitleEntry } from '../tracks/entries';
import { isWithinLimit, keepQuality } from '../tracks/televisionQuality';
import { selectionOf } from '../tracks/trackLists';
import { logPlayerEvent } from './logPlayerEvent';
import { qualityTitle } from './qualityTitle';

interface Option {
  key: number;
  label: string;
  isChosen: boolean;
  /** Can't be chosen: `choose` only shows a toast that says why. */
  isLocked?: boolean;
  choose: () => void;
}

export interface OptionList {
  title: string;
  options: Option[];
}

function useQualities(): OptionList {
  const text = useText();
  const player = usePlayer();
  const { control$ } = player;
  // Qualities are compared by height, and a missing height counts as 0. So the entry without a
  // height is marked while the selected track has none either.
  const chosen = useField(control$, 'selectedVideoTrack');
  return {
    title: text('videoTrack'),
    options: useField(control$, 'videoTracks').map((entry) => {
      const isLocked = !isWithinLimit(entry.height);
      return {
        key: entry.index,
        label: text(qualityTitle(entry)) + (isLocked ? ' (VIP)' : ''),
        isChosen: (entry.height || 0) === (chosen.height || 0),
        isLocked,
        // A locked entry returns before the store, the kept quality and the log are touched.
        choose() {
          if (isLocked) {
            refusalToast(text('resolutionCapping'));
            return;
          }
          control$.set('selectedVideoTrack', entry);
          keepQuality(entry);
          logPlayerEvent(player, gaEvents.PLAYER_VIDEO_QUALITY, {
            content_id: player.metaData.contentId,
            video_quality: entry.height ? `${entry.height}p` : 'auto',
          });
        },
      };
    }),
  };
}

function useSpeeds(): OptionList {
  const text = useText();
  const player = usePlayer();
  const { control$ } = player;
  const chosen = useField(control$, 'selectedPlaybackSpeed');
  return {
    title: text('playBackSpeed'),
    options: useField(control$, 'playbackSpeed').map((entry) => ({
      key: entry.index,
      label: text(entry.title),
      isChosen: entry.index === chosen.index,
      choose() {
        control$.set('selectedPlaybackSpeed', entry);
        logPlayerEvent(player, gaEvents.PLAYER_SPEED_CHANGE, { playback_speed: entry.title });
      },
    })),
  };
}

/**
 * Holds what differs between the two kinds, so that `useLanguages` can serve both. `as const`
 * keeps the names as literal types instead of plain strings.
 */
const languages = {
  audio: {
    from: 'audioTracks',
    to: 'selectedAudioTrack',
    event: gaEvents.PLAYER_AUDIO_CHANGE,
    parameter: 'audio_language',
  },
  subtitle: {
    from: 'textTracks',
    to: 'selectedTextTrack',
    event: gaEvents.PLAYER_SUBTITLE_CHANGE,
    parameter: 'subtitle_language',
  },
} as const;

function useLanguages(kind: keyof typeof languages): OptionList {
  const text = useText();
  const player = usePlayer();
  const { control$ } = player;
  const { from, to, event, parameter } = languages[kind];
  const tracks: (AudioEntry | SubtitleEntry)[] = useField(control$, from);
  // A selection without an index matches by language alone, because `chosen.index ?? track.index`
  // then compares the track's index with itself. With an index, both have to match, which tells
  // two tracks of the same language apart.
  const chosen = useField(control$, to);

  // Returns a text key, which `text` then translates. The entry for "off" is recognised first,
  // whatever its title. A track with neither title nor language is called 'originalAudio' if it is
  // the only one; among several, the one with index 2 becomes "2".
  const nameOf = ({ title, language, index }: (typeof tracks)[number]) => {
    if (language === defaultSubtitleValue.language) return 'off';
    return title || language || (tracks.length === 1 ? 'originalAudio' : String(index));
  };
  return {
    title: text(kind),
    options: tracks.map((track) => ({
      key: track.index,
      label: text(nameOf(track)),
      isChosen: track.language === chosen.value && track.index === (chosen.index ?? track.index),
      choose() {
        control$.set(to, selectionOf(track, tracks));
        // Logs the track's own title, not the translated label.
        logPlayerEvent(player, event, { [parameter]: track.title });
      },
    })),
  };
}

/**
 * `satisfies` checks the keys against `PlayerModalType` but keeps them narrow, so `OptionPanel`
 * admits only the panels listed here.
 */
export const optionPanels = {
  VIDEO_TRACK: ['quality'],
  PLAYBACK_SPEED: ['speed'],
  AUDIO_TRACK: ['audio'],
  TEXT_TRACK: ['subtitle'],
  AUDIO_AND_TEXT_TRACK: ['audio', 'subtitle'],
} as const satisfies Partial<Record<PlayerModalType, string[]>>;

export type OptionPanel = keyof typeof optionPanels;

/**
 * Builds all four lists even if the panel shows one, because React hooks must run in the same
 * order at every render.
 */
export function useOptionLists(panel: OptionPanel): OptionList[] {
  const lists = {
    quality: useQualities(),
    speed: useSpeeds(),
    audio: useLanguages('audio'),
    subtitle: useLanguages('subtitle'),
  };
  // The order of the names in `optionPanels` is the order of the lists on the panel.
  return optionPanels[panel].map((name) => lists[name]);
}
