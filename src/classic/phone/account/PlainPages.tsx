import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import {
  COLORS,
  FONTS,
  GradientWrapper,
  normalize,
  normalizeFont,
  RoundedButton,
  ScrollPage,
} from '#/components';

export const MyDevices = () => (
  <ScrollPage title="Devices" contentStyle={styles.centred}>
    <Text style={styles.text}>Yet to be done</Text>
  </ScrollPage>
);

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
  text: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(18),
  },
});
