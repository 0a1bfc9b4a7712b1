/*
 * Links the viewer's account to social sign-in providers and unlinks it again. Linking first gets
 * a token from the provider and then sends it to the backend; unlinking needs only the provider's
 * type. Neither changes the list held here: `onChanged` makes the parent load the contact again,
 * and the new `socialLoginTypes` turn the button around. Both directions go through one
 * `useOneCall`, whose `isBusy` disables all rows together.
 */
import { gaEvents, logGAEvent } from '#/analytics';
import { applyCustomToast, failureToast, RowGroup } from '#/components';
import { ProviderMark } from '#/components/pictures/ProviderMark';
import { SSO } from '#/constants/account';
import { useText } from '#/localisation';
import { getProviderToken, isProviderKnown } from '#/platform/socialSignIn';
import { linkSocialAccount, unLinkSocialAccount } from '#/services/account';
import { useOneCall } from '#/services/fetching/oneCall';
import type { ContactInformation } from '#/services/readers/contact';
import { RowWithButton } from './RowWithButton';

/** `linkedAs` is the provider's name in the backend's list of linked accounts. */
const providers = [
  {
    type: SSO.GOOGLE,
    name: 'Google',
    linkedAs: 'Google',
    takenError: 'google_account',
    events: { start: gaEvents.LINK_SOCIAL_GOOGLE, success: gaEvents.LINK_GOOG_SSO_SUCCESS },
  },
  {
    type: SSO.FACEBOOK,
    name: 'Facebook',
    linkedAs: 'Facebook',
    takenError: 'this_email_phone_already_exist',
    events: { start: gaEvents.LINK_SOCIAL_META, success: gaEvents.LINK_META_SSO_SUCCESS },
  },
  {
    type: SSO.APPLE,
    name: 'Apple',
    linkedAs: 'Apple ID',
    takenError: 'apple_account',
    events: { start: gaEvents.LINK_SOCIAL_AAPL, success: gaEvents.LINK_AAPL_SSO_SUCCESS },
  },
];

type Provider = (typeof providers)[number];

interface LinkedAccountsProps extends Pick<ContactInformation, 'socialLoginTypes'> {
  onChanged: () => void;
}

/**
 * A contact without `socialLoginTypes` counts as one with nothing linked.
 */
export function LinkedAccounts({ socialLoginTypes = [], onChanged }: LinkedAccountsProps) {
  const text = useText();
  const { run, isBusy } = useOneCall();

  const link = async ({ type, takenError, events }: Provider) => {
    logGAEvent(events.start);
    try {
      // Both steps run as one call, so the rows stay disabled while the provider's own sign-in is
      // open.
      const answer = await run(async () => {
        // A cancelled or failed provider sign-in becomes `undefined` instead of an error, and the
        // backend is then not called.
        const token = await getProviderToken(type).catch(() => undefined);
        return token && linkSocialAccount({ socialLoginAccessToken: token, socialLoginType: type });
      });
      // Without a token there is no answer: no toast, no event and no reload follow.
      if (!answer) return;
      applyCustomToast(answer.message);
      logGAEvent(events.success);
      onChanged();
    } catch (failure) {
      // For this error code the toast uses the provider's own message key, such as 'apple_account'
      // for Apple.
      failureToast(failure, { ERR_100_300: takenError });
      logGAEvent(gaEvents.LINK_FAILURE);
    }
  };

  const unlink = async ({ type }: Provider) => {
    try {
      const { message } = await run(() => unLinkSocialAccount({ social_login_type: type }));
      applyCustomToast(message);
      onChanged();
    } catch (failure) {
      failureToast(failure);
    }
  };

  // The backend's list is compared with `linkedAs`, not with `type` or `name`: an entry 'Apple ID'
  // marks the row labelled 'Apple' as linked.
  const isLinked = ({ linkedAs }: Provider) =>
    socialLoginTypes.some(({ socialLoginType }) => socialLoginType === linkedAs);
  // A linked provider is shown even where `isProviderKnown` is false, so that it can still be
  // unlinked.
  const shown = providers.filter(
    (provider) => isLinked(provider) || isProviderKnown(provider.type),
  );
  if (shown.length === 0) return null;

  return (
    <RowGroup title={text('linked_account')}>
      {shown.map((provider) => (
        <RowWithButton
          key={provider.type}
          icon={<ProviderMark provider={provider.type} />}
          label={provider.name}
          action={text(isLinked(provider) ? 'unLink' : 'link')}
          onPress={() => (isLinked(provider) ? unlink(provider) : link(provider))}
          disabled={isBusy}
        />
      ))}
    </RowGroup>
  );
}
