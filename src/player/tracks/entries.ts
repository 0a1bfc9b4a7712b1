export interface SpeedEntry {
  title: string;
  /** The playback rate. */
  value: number;
  index: number;
}

export interface QualityEntry {
  index: number;
  /** Lines of the picture; 0 or an empty text is the automatic entry, wherever it stands in a list. */
  height: number | '';
  /** Bits per second. */
  bitrate: number;
  type: 'auto' | 'resolution';
  disabled: boolean;
}

export interface AudioEntry {
  index: number;
  title?: string;
  language?: string;
  /** As decoders call it, where the device tells. */
  mediaType?: string;
  type: 'system' | 'language';
  selected?: boolean;
}

export interface SubtitleEntry {
  index: number;
  title?: string;
  /** "none" for subtitles off. */
  language?: string;
  selected?: boolean;
}

/** "system" leaves the choice to the device; `value` is a language code, "none" or "originalAudio". */
export interface SelectedMediaTrack {
  type: 'system' | 'language';
  value?: string;
}
