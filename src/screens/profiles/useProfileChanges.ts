/*
 * Adds, edits and removes profiles on behalf of a screen. Adding and removing first pass through
 * `confirmByCode`, and the proof that a one-time code yields is sent along with the change.
 * Editing needs no code. All three end in `carryOut`, which makes the request, tells the viewer
 * the result, logs it and opens the profile picker. The screen gets `otpSheet` back to render and
 * one `isBusy` for both the code and the change.
 */
import { gaEvents, logGAEvent } from '#/analytics';
import { applyCustomToast, failureToast, refusalToast } from '#/components';
import { useOtpRequest } from '#/components/otp';
import { FLOW_TYPE } from '#/constants/account';
import {
  DEFAULT_AUDIO_LANGUAGE,
  LANGUAGE_CODE,
  SUBTITLE_DEFAULT_OPTION,
} from '#/constants/languages';
import { handleSubscriptionEntryFlow } from '#/flows/subscription';
import { useText } from '#/localisation';
import { ResetStack } from '#/navigation/navigationRef';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { fetchFeatureFlag } from '#/services/configuration';
import type { ApiEnvelope } from '#/services/failures';
import { useOneCall } from '#/services/fetching/oneCall';
import { appLanguage } from '#/services/language';
import type { PinProof } from '#/services/pinProof';
import { removeProfile, saveProfile, updateAccountSettings } from '#/services/profiles';
import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import type { ProfileRecord } from '#/store/types';

type Draft = { profileName: string; profilePhoto?: string };

/** `success` and `failure` are text keys. Without them the viewer sees the backend's own message. */
type Outcome = {
  /**
   * Logged after success only; a failed change shows a toast but logs nothing here.
   */
  event: string;
  parameters?: Record<string, unknown>;
  success?: string;
  failure?: string;
  /** Runs after the profile picker has opened. */
  next?: () => void;
};

/**
 * A function, because the app's language and the configuration can change between two additions.
 * `videoQuality` is the first configured quality, or undefined if the configuration has none.
 */
const newProfileSettings = () => ({
  isDefaultProfile: false,
  isKidsProfile: false,
  profileLanguage: LANGUAGE_CODE.en,
  appLanguage: appLanguage(),
  subtitleLanguage: SUBTITLE_DEFAULT_OPTION.id,
  audioLanguage: DEFAULT_AUDIO_LANGUAGE.id,
  genre: [],
  videoQuality: selectConfig(store.getState())?.config?.videoQuality?.[0],
  languages: [],
  ageGroup: null,
  gender: null,
});

/**
 * A failed flag request counts as a flag that is off: the viewer gets no offer and no error, since
 * the profile itself has already been added.
 */
async function offerPacks() {
  const flags = await fetchFeatureFlag().catch(() => undefined);
  if (!flags?.subscription?.showAddSubscriptionOnProfileCreation) return;
  handleSubscriptionEntryFlow({ source: 'settings_header' });
}

/**
 * The keys are the kinds that `confirmByCode` accepts, so a new kind needs its three events here.
 */
const otpEvents = {
  add: {
    enter: gaEvents.ADD_PROFILE_OTP_ENTER,
    resend: gaEvents.ADD_PROFILE_OTP_RESEND,
    failure: gaEvents.ADD_PROFILE_OTP_FAILURE,
  },
  delete: {
    enter: gaEvents.DELETE_PROFILE_OTP_ENTER,
    resend: gaEvents.DELETE_PROFILE_OTP_RESEND,
    failure: gaEvents.DELETE_PROFILE_OTP_FAILURE,
  },
};

/** After a successful change the profile picker opens. */
export function useProfileChanges(profile?: ProfileRecord) {
  const text = useText();
  const navigation = useAppNavigation();
  const { run, isBusy } = useOneCall();
  const { requestOtp, isRequesting, otpSheet } = useOtpRequest();
  // Undefined while a new profile is being added. Spreading it into an event then adds nothing.
  const about = profile && { profile_id: profile.id, profile: profile.profileName };

  const confirmByCode = (
    kind: 'add' | 'delete',
    { profileName }: Partial<Draft>,
    onOtpSuccess: (proof: PinProof) => void,
  ) => {
    const events = otpEvents[kind];
    // Serves both a wrong code and a failed resend; a call without an error is logged as "N/A".
    const reportFailure = (failure?: Error) =>
      logGAEvent(events.failure, { ...about, error: failure?.message ?? 'N/A' });
    return requestOtp({
      flowType: FLOW_TYPE.UPDATE_PROFILE,
      onSent: ({ message, description }) => {
        applyCustomToast(message, description);
        logGAEvent(events.enter, about);
      },
      onOtpSuccess,
      onOtpFailed: reportFailure,
      // `profile` comes after the spread, so it replaces the name in `about`. For a new profile
      // `about` is undefined, and this name is all that the event says about it.
      onOtpResentSuccess: () => logGAEvent(events.resend, { ...about, profile: profileName }),
      onOtpResentFailed: reportFailure,
    });
  };

  // Request failures are caught and shown here, so callers needn't handle a rejection.
  const carryOut = async (change: () => Promise<ApiEnvelope>, outcome: Outcome) => {
    try {
      const { message } = await run(change);
      applyCustomToast(outcome.success ? text(outcome.success) : message);
      logGAEvent(outcome.event, outcome.parameters);
      // The viewer can leave the screen while the request runs. The result is still shown and
      // logged, but the stack isn't reset under another screen, and `next` doesn't run.
      if (!navigation.isFocused()) return;
      ResetStack(routeNames.MYPROFILES);
      outcome.next?.();
    } catch (failure) {
      if (outcome.failure) refusalToast(text(outcome.failure));
      else failureToast(failure);
    }
  };

  // The order of the spreads matters: the default settings replace fields of the same name in the
  // draft, and the proof replaces both.
  const add = (draft: Draft) =>
    confirmByCode('add', draft, (proof) =>
      carryOut(() => saveProfile({ ...draft, ...newProfileSettings(), ...proof }), {
        event: gaEvents.ADD_PROFILE_COMPLETE,
        parameters: { new_profile_name: draft.profileName },
        next: offerPacks,
      }),
    );

  // The request has no `isKidsProfile`, so that a children's profile remains a children's profile.
  const edit = ({ id: profileId, isDefaultProfile }: ProfileRecord, draft: Draft) =>
    carryOut(() => updateAccountSettings({ profileId, ...draft, isDefaultProfile }), {
      event: gaEvents.MANAGE_PROFILE_COMPLETE,
      parameters: { profile_id: profileId },
    });

  // The start is logged before the code is requested, so removals that the viewer abandons are
  // logged as well.
  const remove = (record: ProfileRecord) => {
    const { id: profileId } = record;
    logGAEvent(gaEvents.DELETE_PROFILE_INITIATE, about);
    return confirmByCode('delete', record, (proof) =>
      carryOut(() => removeProfile({ profileId, ...proof }), {
        event: gaEvents.DELETE_PROFILE_COMPLETE,
        parameters: about,
        success: 'delete_profile_success',
        failure: 'delete_profile_failed',
      }),
    );
  };

  return {
    // The hook's argument decides: with a profile the draft changes it, without one the draft
    // becomes a new profile.
    save: (draft: Draft) => (profile ? edit(profile, draft) : add(draft)),
    // Does nothing without a profile.
    remove: () => profile && remove(profile),
    isBusy: isBusy || isRequesting,
    otpSheet,
  };
}
