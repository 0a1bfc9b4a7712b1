/*
 * Gives the pages that check or set a PIN a common frame: the owner's avatar and name, a heading
 * and an explanation, with the page's own fields below. It keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, normalize, ScrollPage, typography } from '#/components';
import type { CurrentProfile } from '#/store/types';
import { Badge } from './Badge';

type PinPageProps = {
  title: string;
  explanation: string;
  /** The owner of the PIN. */
  profile?: Pick<CurrentProfile, 'profileName' | 'profilePhoto'> | null;
  /**
   * Code fields, buttons and sheets of the page, placed after the explanation.
   */
  children: ReactNode;
};

/**
 * `profile` may be null or undefined, as both callers pass `chosen ?? current`. The name is then
 * left blank and the rest of the page still appears.
 */
export function PinPage({ title, explanation, profile, children }: PinPageProps) {
  return (
    <ScrollPage contentStyle={styles.content}>
      <View>
        <Avatar photo={profile?.profilePhoto} size={normalize(96)} />
        <Badge icon="Lock" />
      </View>
      <Text style={styles.name}>{profile?.profileName}</Text>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.explanation}>{explanation}</Text>
      {children}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: normalize(16),
    paddingTop: normalize(24),
    paddingHorizontal: normalize(24),
  },
  title: {
    ...typography.title,
    textAlign: 'center',
  },
  name: typography.label,
  explanation: {
    ...typography.paragraph,
    textAlign: 'center',
  },
});
