/*
 * Reads a group of channels from a service's answer. `toChannelGroup` works inwards: the group's
 * own texts, then its list of channels, then the pictures of each channel.
 */
import { contentType } from './contentType';
import { id, list, record, text } from './reading';

interface GroupedChannel {
  contentId: string;
  contentType?: string;
  content?: { posterImage?: string; coverImage?: string };
}

/** Channels that belong together. */
export interface ChannelGroup {
  name?: string;
  /** One of `ORIENTATIONS`: which picture of its channels is meant. */
  orientation?: string;
  contentEditorial?: GroupedChannel[];
}

/**
 * A channel sent without `content` still gets `{}`, because `record` reads a missing value as an
 * empty object.
 */
export const toChannelGroup = record<ChannelGroup>({
  name: text,
  orientation: text,
  contentEditorial: list(
    record<GroupedChannel>({
      contentId: id,
      contentType,
      content: record<NonNullable<GroupedChannel['content']>>({
        posterImage: text,
        coverImage: text,
      }),
    }),
  ),
});
