/*
 * Shows the first television page for viewers who aren't signed in, with the app's promise on the
 * left and the choices on the right. One choice opens the sign-in page through `openPage`, the
 * other enters as a guest through `ResetStack`, and the languages follow below. Both choices share
 * one button component, which derives its colours from its own focus. The page also hooks into the
 * back button and the way out of the page, each depending on whether it is the focused page.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { cleverTapEvents, recordEvent } from '#/analytics';
import {
  AppLogo,
  COLORS,
  colors,
  FONTS,
  FocusableButton,
  Icon,
  type IconName,
  normalize,
  normalizeHeight,
  typography,
} from '#/components';
import { GradientPage } from '#/components/television';
import { useText } from '#/localisation';
import { openPage, ResetStack } from '#/navigation/navigationRef';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useBack, useWayOut } from '#/platform/focus';
import { textSizes } from '../parts/sizes';
import { Languages } from './Languages';

type ChoiceProps = { icon: IconName; lead: string; name: string; onPress: () => void };

/**
 * The lead and the name are separate texts, so the label joins them into one phrase for screen
 * readers. The children are a function, because the icon, the bar and the texts have to follow the
 * focus too, not just the frame.
 */
const Choice = ({ icon, lead, name, onPress }: ChoiceProps) => (
  <FocusableButton
    aria-label={`${lead} ${name}`}
    onPress={onPress}
    style={styles.choice}
    focusStyle={({ focused }) => focused && styles.focusedChoice}
  >
    {({ focused }) => {
      // The styles of the bar and the texts set no colour themselves. They all take this one, so
      // that they change together with the background that `focusedChoice` sets.
      const color = focused ? colors.textOnLight : colors.text;
      return (
        <>
          <Icon name={icon} size={normalize(52)} color={color} />
          <View style={[styles.bar, { backgroundColor: color }]} />
          <View>
            <Text style={[styles.lead, { color }]}>{lead}</Text>
            <Text style={[styles.name, { color }]}>{name}</Text>
          </View>
        </>
      );
    }}
  </FocusableButton>
);

/** The first page for viewers who aren't signed in. */
export function MivoLogin() {
  const text = useText();
  const navigation = useAppNavigation();
  // The focus is asked for at the moment of the press, so a press while another page lies above
  // this one isn't reported as an exit.
  useBack(() => {
    // Only reports that the viewer leaves. The system closes the app, because this is the first page of the stack.
    if (navigation.isFocused()) recordEvent(cleverTapEvents.APP_EXITS);
    return false;
  });
  // The hook renders the page again when the focus changes, so `useWayOut` gets the current value
  // each time. `navigation.isFocused()` wouldn't cause a new rendering.
  useWayOut(useIsFocused());

  return (
    <GradientPage>
      <View style={styles.columns}>
        <View style={styles.promise}>
          <AppLogo style={styles.logo} />
          <Text style={styles.promiseText}>{text('best_Content')}</Text>
        </View>
        <View style={styles.line} />
        <View style={styles.choices}>
          <Text role="heading" style={styles.heading}>
            {text('sign_in')}
          </Text>
          <Choice
            icon="Smartphone"
            lead={text('using_with')}
            name={text('mobile_or_web_browser')}
            onPress={() => openPage(routeNames.SIGN_IN_COMPONENT)}
          />
          <Choice
            icon="User"
            lead={text('skip_and_enter')}
            name={text('guest_user')}
            onPress={() => ResetStack(routeNames.HOME_SCREEN)}
          />
          <Languages />
        </View>
      </View>
    </GradientPage>
  );
}

/**
 * A choice has a transparent border from the start, so the focus only changes colours and nothing
 * moves. Its radius of 56 is half its minimum height of 112, which makes the ends round.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'center', gap: normalize(140) },
  promise: { width: normalize(520), gap: normalizeHeight(28) },
  logo: { width: normalize(260), height: normalize(100) },
  promiseText: {
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.hero,
  },
  line: { width: 1, height: normalizeHeight(460), backgroundColor: colors.surfaceHigh },
  choices: { width: normalize(560), gap: normalizeHeight(24) },
  heading: {
    ...typography.title,
    marginBottom: normalizeHeight(16),
  },
  choice: {
    minHeight: normalizeHeight(112),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(32),
    paddingHorizontal: normalize(44),
    borderWidth: normalize(4),
    borderColor: colors.transparent,
    borderRadius: normalizeHeight(56),
    backgroundColor: colors.surface,
  },
  focusedChoice: { borderColor: colors.light, backgroundColor: colors.highlight },
  bar: { width: 1, height: normalizeHeight(60), opacity: 0.3 },
  lead: { fontFamily: FONTS.ROBOTO_REGULAR, fontSize: textSizes.small },
  name: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.regular },
});
