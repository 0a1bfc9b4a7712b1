/*
 * Reads a channel group from a response, taking its channels from the `contentEditorial` list and
 * one picture for each, chosen by the group's orientation.
 */
import { ORIENTATIONS } from '#/constants/rails';
import { contentType } from './contentType';
import { id, list, record, text } from './reading';

/** The response doesn't contain the channels' names: see `fetchChannelNames`. */
export interface ChannelGroup {
  name?: string;
  channels: { id: string; contentType?: string; picture?: string }[];
}

const toPictures = record<{ posterImage?: string; coverImage?: string }>({
  posterImage: text,
  coverImage: text,
});

export const toChannelGroup = record<ChannelGroup>({
  name: text,
  channels(_, { contentEditorial, orientation }) {
    const picture = orientation === ORIENTATIONS.PORTRAIT ? 'posterImage' : 'coverImage';
    const toEntry = record<ChannelGroup['channels'][number]>({
      id: (_id, { contentId }) => id(contentId),
      contentType,
      // The other picture is no fallback: a portrait group whose item has just a `coverImage` gets
      // no picture.
      picture: (_picture, { content }) => toPictures(content)[picture],
    });
    return list(toEntry)(contentEditorial) ?? [];
  },
});
