import { applyCustomToast, refusalToast } from '#/components';
import { getText } from '#/localisation';
import { getDeviceDetails } from '#/platform/deviceDetails';
import platformFlags from '#/platform/flags';
import { raiseTicket } from '#/services/support';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { Player } from './types';

interface Issue {
  issueType?: string;
  userName?: string;
  emailId?: string;
  phoneNumber?: string;
  feedback?: string;
  /** Time of the report, such as "3:05 PM". The default is `Date.now()`. */
  loggedDate?: string;
}

export async function reportIssue(
  { metaData, source, control$, errorCode }: Player,
  issue: Issue,
  thanks = 'query_raised',
) {
  const { title, contentType, contentId } = metaData;
  const hasFailed = control$.get('error');
  const quality = control$.get('selectedVideoTrack');
  const { operating_system, platform, model, app_version, device_id } = await getDeviceDetails();
  const description = {
    ...issue,
    loggedDate: issue.loggedDate ?? Date.now(),
    contentName: title,
    contentType,
    contentId,
    // Leaves out the query string, which may hold a token that lets others watch the stream.
    streamURL: source?.uri.replace(/[?#].*/, ''),
    // Automatic quality has no `height`, and its `bitrate` isn't that of the picture on screen.
    bitrate: quality.height ? quality.bitrate : undefined,
    errorCode: hasFailed ? errorCode : undefined,
    errorDescription: hasFailed ? control$.get('failure') : undefined,
    casting: String(control$.get('googleCastConnected') || control$.get('airplayConnected')),
    bufferStatus: String(control$.get('isBuffering')),
    userType: selectIsSignedIn(store.getState()) ? 'REGISTERED' : 'GUEST',
    osDetails: operating_system,
    platform: platformFlags.isTV ? platform.replace('_', '') : operating_system,
    deviceDetails: model,
    appVersion: app_version,
    deviceId: device_id,
  };
  try {
    await raiseTicket({ ticket: { subject: 'Troubleshoot Ticket', description } });
    applyCustomToast(getText(thanks));
  } catch {
    refusalToast(getText('query_can_not_be_raised_at_the_moment'));
  }
}
