/*
 * Shows the first few channel logos of a pack in a row and, when there are more, a button that
 * opens a sheet with the whole list. The row and the sheet both draw through `logos`, so a logo
 * looks the same in either place. The only state is whether the sheet is open.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Button, colors, Icon, normalize, Sheet } from '#/components';
import { useText } from '#/localisation';
import type { PackRecord } from '#/store/types';
import { texts } from './texts';

type Channel = NonNullable<PackRecord['aggregateChannels']>[number];

/**
 * An absent `imageUrl` becomes an empty string, because `trim` needs a string to work on.
 */
function Logo({ imageUrl = '' }: Channel) {
  return (
    <View style={styles.logo}>
      <Image
        source={imageUrl.trim()}
        contentFit="contain"
        accessibilityLabel=""
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/**
 * The image address stands in as key for a channel without an id, so two such channels in one list
 * need different images.
 */
const logos = (channels: Channel[]) =>
  channels.map((channel) => <Logo key={channel.id ?? channel.imageUrl} {...channel} />);

interface IncludedChannelsProps {
  channels: Channel[];
  /** The number of logos in the row. A button shows the others. */
  shown: number;
}

export function IncludedChannels({ channels, shown }: IncludedChannelsProps) {
  const text = useText();
  // Half of this is the most the grid may take in the sheet; a longer list scrolls. The hook
  // renders again when the window changes size, so the limit follows a rotation.
  const { height } = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  // With 12 channels and `shown` 5 this is 7 and the button reads "+7", yet the sheet lists all
  // 12. With 4 channels it is -1: `slice` returns all four and the button is left out.
  const more = channels.length - shown;
  return (
    <>
      <View style={styles.row}>
        {logos(channels.slice(0, shown))}
        {more > 0 && (
          <Button onPress={() => setOpen(true)} style={styles.more}>
            <Text style={texts.strong}>
              +{more} {text('more')}
            </Text>
            <Icon name="ChevronDown" size={normalize(16)} />
          </Button>
        )}
      </View>
      <Sheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={text('counted_unit', {
          count: channels.length,
          unit: text('subscription_includes_text'),
        })}
      >
        <ScrollView style={{ maxHeight: height * 0.5 }} contentContainerStyle={styles.grid}>
          {logos(channels)}
        </ScrollView>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalize(8) },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: normalize(8),
  },
  logo: {
    width: normalize(44),
    height: normalize(44),
    borderRadius: normalize(6),
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  more: {
    minHeight: normalize(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(4),
    paddingHorizontal: normalize(8),
  },
});
