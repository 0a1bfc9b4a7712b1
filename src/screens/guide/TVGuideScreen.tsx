/*
 * Shows the guide grid under two drop-downs, one for the day and one for the genre. The route
 * parameters give the channel and the day to open with. `useGuideOfAll` owns both choices and the
 * loaded channels, and its one result feeds the drop-downs as well as the grid. A choice therefore
 * goes up to the hook and comes back as new channels.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  ChoiceSheet,
  COLORS,
  colors,
  GradientHeader,
  GradientWrapper,
  gridInset,
  Icon,
  type IconName,
  normalize,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import { useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import type { EpgChannel } from '#/services/readers/channel';
import { formatEPGDatesEpoch } from '#/utils/dates';
import { GuideGrid } from './GuideGrid';
import { useGuideOfAll } from './useGuideOfAll';

/**
 * Needs nothing from the component, so it stays the same function on each render. Without an
 * `eventId` it opens just the channel.
 */
const openChannel = ({ contentId }: EpgChannel, eventId?: string) =>
  openPage(routeNames.LIVE_DETAILS, { contentId, eventId, contentType: 'channel' });

/** The guide of all channels. `ChannelGuide` shows the guide of a single channel. */
export function TVGuideScreen() {
  const text = useText();
  // Without a day in the route, 0 is passed on. The hook takes the later of that day and today, so
  // 0 opens today's guide.
  const { selectedChannelId = '', day: openedFor = 0 } = useRouteParams<'ProgramGuideFromLive'>();
  const guide = useGuideOfAll(selectedChannelId, openedFor);
  const { days, day, genres, genre } = guide;
  const nameOfDay = useCallback((time: number) => formatEPGDatesEpoch(time, text), [text]);
  // The genre options start with `undefined`, which means no filter. The default value applies to
  // exactly that option and turns it into the text for all channels; other genres serve as text
  // keys themselves.
  const nameOfGenre = (name = 'all_channels') => text(name);
  return (
    <GradientWrapper>
      <GradientHeader title={text('tv_guide')} />
      <View style={styles.choices}>
        <DropDownItem
          label={text('day')}
          icon="Calendar"
          options={days}
          chosen={day}
          nameOf={nameOfDay}
          onChoose={guide.chooseDay}
        />
        <DropDownItem
          label={text('genre')}
          options={[undefined, ...genres]}
          chosen={genre}
          nameOf={nameOfGenre}
          onChoose={guide.chooseGenre}
        />
      </View>
      <GuideGrid
        // Remounts the grid when the chosen day ends at midnight, so that the new day opens at its first hour.
        key={String(guide.isDayOver)}
        guide={guide}
        activeId={selectedChannelId}
        onOpen={openChannel}
      />
    </GradientWrapper>
  );
}

/**
 * One `Option` type ties the list, the choice and both callbacks together, so the same drop-down
 * handles days as numbers and genres as strings.
 */
interface DropDownItemProps<Option> {
  /** For screen readers: what the options are, for instance "Day". */
  label: string;
  icon?: IconName;
  options: Option[];
  /**
   * Required, though its value may be `undefined`, since that is a real choice in the genre list.
   */
  chosen: Option;
  /**
   * Also called directly with `chosen` for the button, so it must be able to name a choice that
   * `options` doesn't hold, such as a genre list still loading.
   */
  nameOf: (option: Option) => string;
  onChoose: (option: Option) => void;
}

/**
 * Holds only whether the sheet is open. The choice belongs to the parent: `onChoose` reports it,
 * and the button shows the new name once it returns as `chosen`.
 */
function DropDownItem<Option>({
  label,
  icon,
  options,
  chosen,
  nameOf,
  onChoose,
}: DropDownItemProps<Option>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button
        aria-label={`${label}: ${nameOf(chosen)}`}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        style={styles.choice}
      >
        {icon && <Icon name={icon} size={normalize(20)} />}
        <Text numberOfLines={1} style={styles.name}>
          {nameOf(chosen)}
        </Text>
        <Icon name="ChevronDown" size={normalize(18)} />
      </Button>
      <ChoiceSheet
        aria-label={label}
        visible={isOpen}
        onClose={() => setOpen(false)}
        options={options}
        chosen={chosen}
        nameOf={nameOf}
        onChoose={onChoose}
      />
    </>
  );
}

/**
 * `flex: 1` on `choice` gives both drop-downs half of the row, and on `name` it pushes the chevron
 * to the right edge.
 */
const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    gap: normalize(12),
    paddingHorizontal: gridInset,
    paddingVertical: normalize(8),
  },
  choice: {
    flex: 1,
    height: normalize(42),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    paddingHorizontal: normalize(12),
    borderRadius: normalize(6),
    backgroundColor: colors.surface,
  },
  name: {
    ...typography.label,
    flex: 1,
    color: COLORS.COLOR_F2F2F7,
  },
});
