import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectConfig } from '#/store/selectors';
import { Button } from '../buttons/Button';
import { televisionForms } from '../televisionForms';
import { colors, typography } from '../theme/themeTokens';
import { useCountdown } from './useCountdown';

const DEFAULT_WAIT = 60;

type OtpTimerProps = {
  style?: StyleProp<TextStyle>;
  /** Resolves with false if no code was sent. The viewer can then try again at once. */
  resendOtp?: () => Promise<boolean>;
  /** Called one second after the countdown has reached 0. */
  hasTimerEnded?: (hasEnded: true) => void;
  /** Keeps 00:00 on screen after the countdown, instead of the button that requests a new code. */
  timerEnded?: boolean;
  /** Every change of this value restarts the countdown. */
  resetTimer?: unknown;
};

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Counts down until a new one-time code may be requested, then shows the button that requests it. */
export function OtpTimer({
  style,
  resendOtp,
  hasTimerEnded,
  timerEnded,
  resetTimer,
}: OtpTimerProps) {
  const text = useText();
  const { ResendOtp } = televisionForms.useValue();
  const configured = useAppSelector(selectConfig)?.config?.otpTimer ?? 0;
  const { left, restart, end } = useCountdown(configured > 0 ? configured : DEFAULT_WAIT, () =>
    hasTimerEnded?.(true),
  );

  const lastReset = useRef(resetTimer);
  useEffect(() => {
    if (lastReset.current === resetTimer) return;
    lastReset.current = resetTimer;
    restart();
  });

  if (left > 0 || timerEnded) {
    return (
      <Text role="timer" style={[styles.text, styles.waiting, style]}>
        {`${text('resend_otp')} · ${twoDigits(Math.floor(left / 60))}:${twoDigits(left % 60)}`}
      </Text>
    );
  }

  const onPress = async () => {
    restart();
    if ((await resendOtp?.()) === false) end();
  };
  if (ResendOtp) return <ResendOtp onPress={onPress} />;
  return (
    <Button onPress={onPress}>
      <Text style={[styles.text, style]}>{text('resend_otp')}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  text: {
    ...typography.label,
    textAlign: 'center',
  },
  waiting: { color: colors.textMuted },
});
