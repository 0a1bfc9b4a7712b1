/*
 * Opens a live channel from the ids in the route and plays it in the television shell. A loading
 * step fetches the channel together with the player components, asks the paid gate for admission
 * and then hands both to the player. Until there is an answer a spinner is shown, and a failure
 * can be retried.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { usePaidGate } from '#/flows/subscription';
import { type RouteParams, useAppNavigation, useRouteParams } from '#/navigation/params';
import { useFetched } from '#/services/fetching/fetched';
import { fetchOpenedChannel, type OpenedChannel } from '#/services/guide';
import { Page } from '../parts/Page';
import { PageFailure } from '../parts/PageFailure';
import { PlayerShell } from './PlayerShell';
import { fetchPlayers } from './pages';
import { Spinner } from './Spinner';
import { tellWhenLater } from './tellWhenLater';
import { useOnAir } from './useOnAir';

type Players = Awaited<ReturnType<typeof fetchPlayers>>;
type ChannelProps = { channel: OpenedChannel['channel']; players: Players };

function Channel({ channel, players: { LivePlayer } }: ChannelProps) {
  return (
    <LivePlayer
      Shell={PlayerShell}
      channel={channel}
      programme={useOnAir(channel)}
      onLeave={useAppNavigation().goBack}
    />
  );
}

function OpeningChannel(ids: RouteParams['LiveDetails']) {
  const navigation = useAppNavigation();
  const gate = usePaidGate({ tvodSource: 'content_detail' });
  const { answer, failure, reload } = useFetched(async () => {
    // Neither request needs the other, so they run side by side. If one fails, the whole fetch
    // fails.
    const [{ channel, wanted }, players] = await Promise.all([
      fetchOpenedChannel(ids),
      fetchPlayers(),
    ]);
    // The gate needs the fetched channel, so it can't run earlier. Without admission the function
    // returns nothing, so the spinner stays until the page is left.
    const isAdmitted = await gate.admits({ ...channel, contentType: V3_CONTENT_TYPE.LIVE });
    if (isAdmitted) {
      tellWhenLater(wanted);
      return { channel, players };
    }
    // `gate` has already told the viewer why the channel can't be watched.
    navigation.goBack();
  });
  if (failure) return <PageFailure failure={failure} onRetry={reload} />;
  return answer ? <Channel {...answer} /> : <Spinner />;
}

/** A new `key` for every channel remounts the player, so that no state of the previous channel is left. */
export function ChannelPage() {
  // The event is part of the key too, so another programme of the same channel goes through the
  // fetch and the gate anew.
  const { contentId, eventId } = useRouteParams<'LiveDetails'>();
  return (
    <Page>
      <View style={styles.page}>
        <OpeningChannel key={`${contentId} ${eventId}`} contentId={contentId} eventId={eventId} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
});
