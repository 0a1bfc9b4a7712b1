/*
 * Shows one page of the service in a full-screen modal with up to two columns. `Words` fetches and
 * shows the text, for which the page needs an `ID`, and `OnPhone` shows a QR code, an address or
 * both. `QrPage` decides which columns there are and what stands in for a missing text. The Back
 * key closes it through `onClose`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  CustomModal,
  colors,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
  normalize,
  normalizeHeight,
  typography,
} from '#/components';
import { QrCode } from '#/components/television';
import { useText } from '#/localisation';
import { isRefusal } from '#/services/failures';
import { useFetched } from '#/services/fetching/fetched';
import { getStaticPageData, htmlOf } from '#/services/support';
import type { FooterPage } from '#/store/types';
import { PageTitle } from '../parts/PageText';
import { edge } from '../parts/sizes';
import { StaticPage } from './StaticPage';

type WordsProps = {
  pageId: string;
  /** Shown if there is no text. Some pages are only links, which the viewer can open on a phone. */
  instead: ReactNode;
};

function Words({ pageId, instead }: WordsProps) {
  const { answer: page, failure, reload } = useFetched(() => getStaticPageData(pageId));
  const html = htmlOf(page);
  // An answer without text and a refusal both count as final, so `instead` is shown rather than a
  // retry. Any other failure goes on to `LoadFailure`, and no answer yet to the loader. `instead`
  // is returned without the surrounding view, so that null leaves no empty column.
  if (!html && (page || isRefusal(failure))) return instead;
  return (
    <View style={styles.words}>
      {html ? (
        <StaticPage html={html} />
      ) : failure ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <Loader overlay={false} />
      )}
    </View>
  );
}

/**
 * The hint follows the picture: with a QR code it says to scan, otherwise to open the address. The
 * address is shown below in both cases.
 */
function OnPhone({ picture, address }: { picture?: string; address?: string }) {
  const text = useText();
  return (
    <View style={styles.phone}>
      <Text style={styles.hint}>{text(picture ? 'sign_up_scan_code_txt' : 'open_below_url')}</Text>
      {!!picture && <QrCode picture={picture} />}
      <Text style={styles.address}>{address}</Text>
    </View>
  );
}

type QrPageProps = { page: FooterPage; onClose: () => void };

/** Shows a text of the service, such as its terms of use, with a QR code that opens it on a phone. */
export function QrPage({ page, onClose }: QrPageProps) {
  const text = useText();
  const { ID: pageId, PAGE_NAME: name, QR_CODE: picture, URL: address } = page;
  // If the text is missing, a page with a link shows just the phone column, in the centre. A page
  // with an `ID` but no link gets the placeholder, since it would otherwise have only a title.
  const canOpenOnPhone = !!(picture || address);
  return (
    <CustomModal showModal type="fade" isFullScreen onBackPressed={onClose}>
      <LinearGradient colors={[COLORS.COLOR_380460, COLORS.COLOR_000000]} style={styles.page}>
        <PageTitle>{text(name)}</PageTitle>
        <View style={styles.columns}>
          {!!pageId && (
            <Words pageId={pageId} instead={canOpenOnPhone ? null : <NoDataPlaceHolder />} />
          )}
          {canOpenOnPhone && <OnPhone picture={picture} address={address} />}
        </View>
      </LinearGradient>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    gap: normalizeHeight(32),
    paddingTop: edge.y,
    paddingBottom: edge.y,
    paddingHorizontal: edge.x,
  },
  columns: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: normalize(120) },
  words: { flex: 1, maxWidth: normalize(1200) },
  phone: { width: normalize(440), alignItems: 'center', gap: normalizeHeight(28) },
  hint: {
    ...typography.hint,
    color: colors.text,
    textAlign: 'center',
  },
  address: {
    ...typography.strong,
    textAlign: 'center',
  },
});
