/*
 * Shows a viewer who is about to buy a pack that the account already has access, and how this
 * profile can get it. `selectCanBeLinked` decides whether anything appears, and `linkAdvice` picks
 * the wording for the current profile.
 */
import { Text } from 'react-native';
import { GradientButton, quietFace, typography } from '#/components';
import { useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import type { WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import type { PackRecord } from '#/store/types';
import { linkAdvice, selectCanBeLinked } from './held';

interface LinkHintProps {
  pack: PackRecord;
  /** What the viewer wants to watch with the pack. */
  wanted?: WantedTitle;
}

/** Keeps viewers from paying for what the account already has for other profiles. */
export function LinkHint({ pack, wanted }: LinkHintProps) {
  const text = useText();
  const profile = useAppSelector(selectCurrentProfile);
  if (!useAppSelector(selectCanBeLinked(pack, wanted))) return null;
  // The button depends on the same flag as the advice: the default profile can link others, while
  // the rest are told to contact the account manager.
  return (
    <>
      <Text style={typography.body}>{linkAdvice(text, profile)}</Text>
      {profile?.isDefaultProfile && (
        <GradientButton
          text={text('manage_subscription')}
          colors={quietFace}
          onPress={() => openPage(routeNames.MANAGE_SUBSCRIPTION)}
        />
      )}
    </>
  );
}
