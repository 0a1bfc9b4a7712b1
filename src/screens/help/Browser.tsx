import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  AlertText,
  GradientHeader,
  GradientWrapper,
  IconButton,
  Loader,
  normalize,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { WebPage } from '#/platform/pageView';
import { openLink } from '#/platform/system';
import { isValidHttpUrl } from '#/utils/validation';

/** Embeds a web page in the app. Some sites forbid that, so a button can open the page in the viewer's browser. */
export function Browser() {
  const text = useText();
  const { redirectUrl = '' } = useRouteParams<'Browser'>();
  const [page, setPage] = useState<{ title: string; address: string }>();

  if (!isValidHttpUrl(redirectUrl)) {
    return (
      <GradientWrapper>
        <GradientHeader />
        <View style={styles.notice}>
          <AlertText style={styles.noticeText}>{text('invalid_url')}</AlertText>
          {!!redirectUrl && <Text style={styles.noticeText}>{redirectUrl}</Text>}
        </View>
      </GradientWrapper>
    );
  }

  // Released apps refuse to load `http:` addresses. The viewer's browser also opens sites that have no others.
  const address = redirectUrl.replace(/^http:/, 'https:');
  const isFirstPage = !page || page.address === address;

  return (
    <GradientWrapper>
      <GradientHeader title={page?.title}>
        <IconButton
          icon="OpenOutside"
          label={text('open_in_browser')}
          onPress={() => openLink(isFirstPage ? redirectUrl : page.address)}
        />
      </GradientHeader>
      <WebPage address={address} onLoad={setPage} />
      {!page && <Loader />}
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(8),
    padding: normalize(24),
  },
  noticeText: {
    ...typography.label,
    textAlign: 'center',
  },
});
