export interface SpeedEntry {
  title: string;
  value: number;
  index: number;
}

export interface QualityEntry {
  index: number;
  /** Pixels. The entry for automatic quality has 0 or an empty text. */
  height: number | '';
  /** Bits per second. */
  bitrate: number;
  type: 'auto' | 'resolution';
  disabled: boolean;
  /** The height that the viewer wants, if the stream lacks it. The next one may have it. */
  wanted?: number;
}

export interface AudioEntry {
  index: number;
  title?: string;
  language?: string;
  /** The format, such as "audio/mp4a-latm". Only Android reports it. */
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
  /** Only set if the stream has several tracks in this language, for instance one with audio description. */
  index?: number;
  /** Set like `index`. The next episode may list its tracks in another order, so the title finds the same one there. */
  title?: string;
  /** The track that the viewer wants, if the stream lacks it. The next one may have it. */
  wanted?: Pick<SelectedMediaTrack, 'value' | 'title'>;
}
