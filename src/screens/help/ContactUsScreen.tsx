/*
 * Offers three round buttons for phone, mail and chat, and below them a form to write to support.
 * The buttons come from the `contacts` table, and each hands an address to `openLink`. The form
 * keeps its own state, so this screen holds none.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  colors,
  FONTS,
  formColumn,
  Icon,
  type IconName,
  normalize,
  ScrollPage,
  textSizes,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import { openLink } from '#/platform/system';
import { envConfig } from '#/services/environment';
import { SupportForm } from './SupportForm';

/**
 * Reads `envConfig` at the press rather than at import, as do the other two actions.
 */
const call = () => openLink(`tel:${envConfig.supportPhoneNumber}`);
const write = () => openLink(`mailto:${envConfig.supportEmailAddress}`);

/**
 * Tries the installed chat app first and waits for the result, because the web address should open
 * only if the app didn't.
 */
async function chat() {
  const { supportChatNumber, supportChatWebAddress } = envConfig;
  // False if the chat app isn't installed.
  const isOpen = await openLink(`whatsapp://send?phone=${supportChatNumber}`);
  if (!isOpen) openLink(`${supportChatWebAddress}/${supportChatNumber}`);
}

/**
 * `label` is a text key, not the text itself, because `useText` is a hook and can't run outside a
 * component. `icon` doubles as the React key, so two entries can't share one.
 */
const contacts: { icon: IconName; label: string; open: () => void }[] = [
  { icon: 'Phone', label: 'call_support', open: call },
  { icon: 'Mail', label: 'mail_support', open: write },
  { icon: 'Chat', label: 'chat_with_support', open: chat },
];

/**
 * The contact buttons show only an icon, so their `aria-label` is the only name that screen
 * readers get.
 */
export function ContactUsScreen() {
  const text = useText();
  return (
    <ScrollPage title={text('contact_us')} contentStyle={formColumn}>
      <Text style={styles.heading}>{text('react_out_to_us')}</Text>
      <View style={styles.contacts}>
        {contacts.map(({ icon, label, open }) => (
          <Button key={icon} aria-label={text(label)} onPress={open} style={styles.contact}>
            <Icon name={icon} />
          </Button>
        ))}
      </View>
      <View style={styles.or}>
        <View style={styles.line} />
        <Text style={styles.orText}>{text('or')}</Text>
        <View style={styles.line} />
      </View>
      <Text style={styles.heading}>{text('email_us')}</Text>
      <SupportForm />
    </ScrollPage>
  );
}

/**
 * Width, height and radius all derive from this one size; a radius of half the size keeps the
 * button round.
 */
const circle = normalize(52);

const styles = StyleSheet.create({
  heading: {
    ...typography.label,
    textAlign: 'center',
  },
  contacts: { flexDirection: 'row', justifyContent: 'center', gap: normalize(20) },
  contact: {
    width: circle,
    height: circle,
    borderRadius: circle / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  or: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  line: { flex: 1, height: 1, backgroundColor: colors.surfaceHigh },
  orText: {
    color: colors.textMuted,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.small,
  },
});
