/*
 * Draws the top bar of the search page: a back button, the text field and, inside the field's box,
 * a button that clears the text or toggles the voice search. The text belongs to the parent; kept
 * here are just the focus state for the border, a ref to the field and the timer of the first
 * focus. Focus and voice search exclude each other: focusing the field closes an open voice
 * search, and the microphone button removes the focus before it calls the parent.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, colors, FONTS, gridInset, IconButton, normalize, textSizes } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import platformFlags from '#/platform/flags';
import { canListen } from '#/platform/speech';
import { FOCUS_DELAY, typedText } from '#/platform/textField';

interface SearchHeaderProps {
  enteredText: string;
  /** Moves the focus to the field after the page has opened. */
  startsWriting: boolean;
  isVoiceSearchOpen: boolean;
  /**
   * Must update enteredText, since the field is controlled and shows only what comes back through
   * that prop.
   */
  onChangeSearchText: (text: string) => void;
  onSubmitEditing: (text: string) => void;
  /** The id of the suggestion selected with the arrow keys. Screen readers read it while the field has the focus. */
  reachedId?: string;
  /** Called with every key pressed in the field except Escape, which clears the text or closes the page. */
  onKey: (key: string) => void;
  resetAllStates: () => void;
  /**
   * A toggle, not a plain "open": the header calls it both to start the voice search and to close
   * it when the field gets the focus.
   */
  onSearchMicPress: () => void;
}

export function SearchHeader({
  enteredText,
  startsWriting,
  isVoiceSearchOpen,
  onChangeSearchText,
  onSubmitEditing,
  reachedId,
  onKey,
  resetAllStates,
  onSearchMicPress,
}: SearchHeaderProps) {
  const text = useText();
  const navigation = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const field = useRef<TextInput>(null);
  // Kept in a ref so that speak can cancel a focus that is still pending, as well as the cleanup
  // of the effect.
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [hasFocus, setHasFocus] = useState(false);

  // The timer is set in either case, but does nothing when startsWriting is false. The cleanup
  // stops the timer and removes the listener, so neither acts on a field that is gone.
  useEffect(() => {
    focusTimer.current = setTimeout(() => startsWriting && field.current?.focus(), FOCUS_DELAY);
    // On Android the keyboard can be closed while the field keeps its focus. Blurring it then runs
    // onBlur, which also takes the highlight off the border.
    const keyboard = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => {
      clearTimeout(focusTimer.current);
      keyboard.remove();
    };
  }, [startsWriting]);

  const handleFocus = () => {
    setHasFocus(true);
    // The check matters because the callback toggles: without it, focusing the field would open
    // the voice search when it is closed.
    if (isVoiceSearchOpen) onSearchMicPress();
  };

  // Pressing the button can take the focus from the field, so it is given back and the viewer can
  // type on at once. If the voice search is open, that focus closes it through handleFocus.
  const clear = () => {
    resetAllStates();
    field.current?.focus();
  };

  const speak = () => {
    // The field closes the voice search when it gets the focus.
    clearTimeout(focusTimer.current);
    field.current?.blur();
    onSearchMicPress();
  };

  const handleKey = (key: string) => {
    // Letters and other keys are passed on too, so the receiver has to pick out the ones it wants.
    // On the search page that is the highlight, which ignores everything but the up and down
    // arrows.
    if (key !== 'Escape') onKey(key);
    else if (enteredText) resetAllStates();
    else navigation.goBack();
  };

  return (
    <View style={[styles.header, { marginTop: top }]}>
      <IconButton icon="BackArrow" label={text('back')} onPress={navigation.goBack} />
      <View style={[styles.box, hasFocus && styles.focusedBox]}>
        <TextInput
          ref={field}
          aria-label={text('search')}
          {...{ 'aria-activedescendant': reachedId }}
          value={enteredText}
          onChangeText={onChangeSearchText}
          onSubmitEditing={({ nativeEvent }) => onSubmitEditing(nativeEvent.text)}
          onKeyPress={({ nativeEvent }) => handleKey(nativeEvent.key)}
          onFocus={handleFocus}
          onBlur={() => setHasFocus(false)}
          placeholder={text('search_movies_shows_series')}
          placeholderTextColor={colors.textMuted}
          selectionColor={COLORS.COLOR_FFFFFFE6}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          enterKeyHint="search"
          returnKeyType="search"
          style={[styles.field, typedText(colors.text)]}
        />
        {enteredText ? (
          <IconButton
            icon="Close"
            label={text('clear')}
            size={iconSize}
            color={colors.textSoft}
            onPress={clear}
          />
        ) : (
          canListen() && (
            <IconButton
              icon="Microphone"
              label={text('search_by_voice')}
              size={iconSize}
              color={isVoiceSearchOpen ? colors.accent : colors.textSoft}
              onPress={speak}
            />
          )
        )}
      </View>
    </View>
  );
}

const iconSize = normalize(20);

/**
 * In the box, minWidth 0 lets the field shrink below the natural width of a browser's input, so
 * the button beside it keeps its place on narrow screens.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(16),
    paddingTop: normalize(8),
    paddingBottom: normalize(12),
    paddingHorizontal: gridInset,
  },
  box: {
    flex: 1,
    height: normalize(platformFlags.isTab ? 52 : 44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    paddingHorizontal: normalize(12),
    borderWidth: 1,
    borderRadius: normalize(8),
    borderColor: COLORS.COLOR_FFFFFF4D,
    backgroundColor: colors.surfaceLow,
  },
  focusedBox: { borderColor: COLORS.COLOR_FFFFFFE5 },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    // Browsers on iPhones zoom in when a field with a font size below 16 gets the focus.
    fontSize: Math.max(16, textSizes.regular),
  },
});
