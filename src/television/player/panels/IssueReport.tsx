/*
 * Lets the viewer report a playback problem by choosing one of the issue types that the support
 * service lists. The list is fetched when the panel opens, and the loader or a retry view stands
 * in until it arrives. Submitting sends the chosen type with the subscriber's name and email
 * through `reportIssue`, and then closes the panel.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { colors, Loader, LoadFailure, normalizeHeight, typography } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { usePlayer } from '#/player/PlayerContext';
import { reportIssue } from '#/player/reportIssue';
import { useFetched } from '#/services/fetching/fetched';
import { useOneCall } from '#/services/fetching/oneCall';
import { getTroubleShootIssueList } from '#/services/support';
import { useAppSelector } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { OptionRow } from './OptionRow';
import { PanelTitle, SidePanel } from './SidePanel';

/** There is no text field for a description, because typing with a remote is slow. */
export function IssueReport() {
  const text = useText();
  const player = usePlayer();
  const subscriber = useAppSelector(selectSubscriber);
  // Either an answer or a failure makes the panel ready, so the focus moves in when there is a row
  // or a retry button to receive it, and not while the loader shows.
  const { answer: issues, hasFailed, reload } = useFetched(getTroubleShootIssueList);
  const { run, isBusy } = useOneCall();
  // Undefined until a row is pressed, which keeps the submit button disabled, so `submit` has a
  // type to send.
  const [issueType, setIssueType] = useState<string>();

  async function submit() {
    // Without a subscriber, the name and email are undefined and the report is still sent. `name`
    // is used only if `firstName` is null or undefined.
    const { firstName, name, email: emailId } = subscriber ?? {};
    const issue = { issueType, userName: firstName ?? name, emailId };
    await run(() => reportIssue(player, issue, 'your_query_has_been_raised_to_our_support_team'));
    // Waits for `run`, so the button can show that it is busy while the report is on its way.
    player.closePanel();
  }
  return (
    <SidePanel isReady={!!issues || hasFailed}>
      <PanelTitle>{text('experiencing_video_troubles')}</PanelTitle>
      <Text style={styles.note}>{text('mivo_customer_service')}</Text>
      {hasFailed && <LoadFailure onRetry={reload} />}
      {!issues && !hasFailed && <Loader overlay={false} />}
      {issues && (
        <>
          <ScrollView showsVerticalScrollIndicator={false} role="radiogroup">
            {issues.map(({ issueTypeName, issueValue }) => (
              <OptionRow
                key={issueTypeName}
                label={issueValue}
                isChosen={issueTypeName === issueType}
                onPress={() => setIssueType(issueTypeName)}
              />
            ))}
          </ScrollView>
          <TvButton
            buttonText={text('submit')}
            disabled={!issueType}
            loading={isBusy}
            onPress={submit}
            style={styles.submit}
          />
        </>
      )}
    </SidePanel>
  );
}

const styles = StyleSheet.create({
  note: {
    ...typography.hint,
    marginBottom: normalizeHeight(24),
    color: colors.textSoft,
  },
  submit: { marginTop: normalizeHeight(24) },
});
