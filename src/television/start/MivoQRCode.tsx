/*
 * Signs a viewer in on a television with the help of another device, which scans a QR code or
 * visits an address and enters a code. The page asks for a first code when it appears, and for
 * further ones when the button is pressed. Both ways use `askForCode` of `usePairing`, whose
 * `pairing` state fills the page. The hook also waits for the confirmation and then calls `goOn`,
 * which keeps the session, reports the sign-in and leads the viewer on.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  createUserProfile,
  recordCTSignInEvent,
  SIGNED_IN_ORIGIN,
  SIGNED_IN_TYPE,
} from '#/analytics';
import {
  AppLogo,
  COLORS,
  colors,
  FONTS,
  failureToast,
  normalize,
  normalizeHeight,
  typography,
} from '#/components';
import {
  GradientPage,
  QrCode,
  showLoggedInSuccessfullyToast,
  TvButton,
} from '#/components/television';
import { followIntention } from '#/flows/followIntention';
import { useRichText, useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { keepSession } from '#/services/session';
import { useAppSelector } from '#/store';
import { selectQrCodeImages } from '#/store/selectors';
import type { SessionRecord } from '#/store/types';
import { debounce } from '#/utils/timing';
import { textSizes } from '../parts/sizes';
import { usePairing } from './usePairing';

/** Debounce in milliseconds, so that several quick presses request only one code. */
const SETTLED = 700;

/**
 * A session without a subscriber is reported with empty details, because the default keeps the
 * destructuring below from throwing.
 */
function reportSignIn({ subscriber = {} }: SessionRecord) {
  // Apple's televisions have no engagement analytics.
  if (platformFlags.isTVOS) return;
  const { customerId, name, email, phoneNumber, gender, dateOfBirth } = subscriber;
  createUserProfile({ phone: phoneNumber, email, gender, name, dob: dateOfBirth, id: customerId });
  recordCTSignInEvent(SIGNED_IN_ORIGIN.HOME, SIGNED_IN_TYPE.EMAIL_MOBILE);
}

const Step = ({ number, children }: { number: string; children: ReactNode }) => (
  <View style={styles.step}>
    <Text style={styles.number}>{number}</Text>
    <View style={styles.stepContent}>{children}</View>
  </View>
);

/**
 * Stands outside the component and uses nothing of it, because it may run after this page is gone:
 * at the device limit, `usePairing` hands it to `holdSignIn` and replaces the page.
 */
function goOn(session: SessionRecord) {
  keepSession(session);
  reportSignIn(session);
  followIntention();
  showLoggedInSuccessfullyToast();
}

/** The viewer signs in on another device, by scanning the QR code or by typing `code` on the website `url`. */
export function MivoQRCode() {
  const text = useText();
  const richText = useRichText();
  // Stands in for the address until a code has arrived, or if the answer for a code brings none.
  const usualAddress = useAppSelector(selectQrCodeImages)?.tvSignIn?.redirectionlink;

  const { pairing, askForCode } = usePairing(goOn);
  // The state's initialiser creates the debounced function once. A new one at each rendering would
  // have its own timer, so presses before and after a rendering would each request a code. It
  // keeps the `askForCode` of the first rendering, which therefore mustn't rely on later state.
  const [askSoon] = useState(() => debounce(() => askForCode().catch(failureToast), SETTLED));
  // The first request skips the debounce, so the viewer doesn't wait for it. If it fails, a toast
  // appears and the page has no code until the button is pressed. Leaving the page cancels a press
  // that is still waiting.
  useEffect(() => {
    askForCode().catch(failureToast);
    return askSoon.cancel;
  }, [askForCode, askSoon]);
  // `pairing` is an empty object at first, so `code` and `qrCodeUrl` are undefined while the first
  // request runs.
  const { code, qrCodeUrl, url = usualAddress } = pairing;
  // Cuts off the scheme, which viewers needn't type. Without any address this stays undefined.
  const address = url?.replace(/^https?:\/\//, '');

  return (
    <GradientPage>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {text('login_to')}
        </Text>
        <AppLogo style={styles.logo} />
      </View>
      <View style={styles.ways}>
        <View style={styles.scan}>
          <Text style={styles.way}>{text('using_qr')}</Text>
          <QrCode picture={qrCodeUrl} label={text('using_qr')} />
        </View>
        <Text style={styles.title}>{text('or')}</Text>
        <View style={styles.steps}>
          <Text style={styles.way}>{text('on_the_web')}</Text>
          <Step number={text('num_1')}>
            <Text style={styles.text}>{text('open_below_url')}</Text>
            <Text numberOfLines={2} style={[styles.address, styles.addressRoom]}>
              {address}
            </Text>
          </Step>
          <Step number={text('num_2')}>
            <Text style={styles.text}>{text('enter_this_code')}</Text>
            <Text style={styles.code}>{code}</Text>
            <TvButton
              buttonText={text('get_new_code')}
              // Screen readers on televisions only read what can have the focus, and that is this button alone. The
              // spaces make them spell the code.
              accessibilityHint={
                code && `${address}. ${text('enter_this_code')}: ${[...code].join(' ')}`
              }
              onPress={askSoon}
            />
          </Step>
          <Step number={text('num_3')}>
            <Text style={styles.text}>
              {richText('click_on', {
                button: <Text style={styles.address}>{text('login_quote')}</Text>,
              })}
            </Text>
          </Step>
        </View>
      </View>
    </GradientPage>
  );
}

/**
 * Side of the square around a step's number. As the line height it also centres the number
 * vertically, and it puts the first line of the step's text level with it.
 */
const box = normalize(44);

/**
 * `code` has a minimum height equal to its line height of 70, so the button below stays in place
 * while the code is loading.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: normalize(24) },
  title: typography.title,
  logo: { width: normalize(200), height: normalize(80) },
  ways: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(90),
    marginTop: normalizeHeight(40),
  },
  // Its heading is at the same height as that of the steps.
  scan: { alignSelf: 'flex-start', alignItems: 'center', gap: normalizeHeight(36) },
  way: {
    ...typography.heading,
    color: COLORS.COLOR_FFFFFFE6,
  },
  steps: { width: normalize(720), gap: normalizeHeight(32) },
  step: { flexDirection: 'row', gap: normalize(30) },
  number: {
    ...typography.strong,
    width: box,
    height: box,
    borderWidth: 1,
    borderColor: COLORS.COLOR_FFFFFF99,
    borderRadius: normalize(6),
    lineHeight: box,
    textAlign: 'center',
  },
  stepContent: { flex: 1, alignItems: 'flex-start', gap: normalizeHeight(10) },
  text: {
    ...typography.hint,
    color: colors.textSoft,
    lineHeight: box,
  },
  address: {
    ...typography.heading,
    fontSize: textSizes.regular,
  },
  // Reserves a line, so that the layout doesn't move when the address has loaded.
  addressRoom: { lineHeight: normalize(40), minHeight: normalize(40) },
  code: {
    minHeight: normalize(70),
    marginBottom: normalizeHeight(10),
    color: colors.text,
    fontFamily: FONTS.ROBOTO_BLACK,
    fontSize: textSizes.hero,
    lineHeight: normalize(70),
    letterSpacing: normalize(6),
  },
});
