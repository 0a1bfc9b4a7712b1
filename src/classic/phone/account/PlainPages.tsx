/*
 * Two placeholder pages that show a fixed text in the middle and load nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { GradientWrapper, normalize, RoundedButton, ScrollPage, typography } from '#/components';

export const MyDevices = () => (
  <ScrollPage title="Devices" contentStyle={styles.centred}>
    <Text style={styles.text}>Yet to be done</Text>
  </ScrollPage>
);

/**
 * Uses the bare gradient instead of `ScrollPage`, so it draws its own button to return to the
 * previous page.
 */
export function Notifications() {
  const { goBack } = useNavigation();
  return (
    <GradientWrapper childrenContainerStyle={styles.centred}>
      <RoundedButton title="Back" onPress={goBack} />
      <Text style={styles.text}>Notifications</Text>
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', gap: normalize(16) },
  text: typography.label,
});
