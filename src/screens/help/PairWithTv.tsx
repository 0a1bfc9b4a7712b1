import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import {
  CodeBoxes,
  formColumn,
  normalize,
  RoundButton,
  ScrollPage,
  typography,
} from '#/components';
import { PageLinks } from '#/flows/signIn/PageLinks';
import { useTvPairing } from '#/flows/useTvPairing';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { useAppSelector } from '#/store';
import { selectSubscriber } from '#/store/selectors';

/** Signs a television in with the code on its screen. Its QR code opens this page with the code filled in. */
export function PairWithTv() {
  const text = useText();
  const { code: linkedCode = '' } = useRouteParams<'PairWithTv'>();
  const name = useAppSelector(selectSubscriber)?.name ?? '';
  const { entry, pair, isBusy } = useTvPairing();
  const { fill } = entry;
  // A stranger can send the viewer a link with the code of another television, to watch with the viewer's account.
  // So the page shows a warning if the code comes from a link.
  const isFromLink = entry.isComplete && entry.code === linkedCode;

  useEffect(() => {
    if (linkedCode) fill(linkedCode);
  }, [linkedCode, fill]);

  return (
    <ScrollPage title={text('pair_with_tv')} contentStyle={styles.page}>
      <Text style={styles.welcome}>{`${text('welcome', { name })}!`}</Text>
      <Text style={styles.text}>
        {isFromLink ? text('pair_linked_tv', { code: linkedCode }) : text('enter_code_displayed')}
      </Text>
      <CodeBoxes entry={entry} label={text('enter_code_displayed')} letters />
      <RoundButton
        text={text('pair_with_tv')}
        onPress={pair}
        loading={isBusy}
        disabled={!entry.isComplete || isBusy}
      />
      <PageLinks
        before="by_clicking_pair_tv"
        links={[
          ['terms_and_conditions', 'TERMS_AND_CONDITIONS'],
          ['Privacy_Policy', 'PRIVACY_POLICY'],
        ]}
        between="&"
      />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  page: { ...formColumn, gap: normalize(24), paddingTop: normalize(32) },
  welcome: {
    ...typography.title,
    textAlign: 'center',
  },
  text: {
    ...typography.body,
    textAlign: 'center',
  },
});
