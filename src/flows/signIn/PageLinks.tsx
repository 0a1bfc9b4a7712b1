import { StyleSheet, Text, View } from 'react-native';
import { Button, colors, normalize, typography } from '#/components';
import { PAGETYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';

interface PageLinksProps {
  /** Text keys for the words around and between the links. Other texts are shown unchanged, for example "&". */
  before: string;
  between: string;
  after?: string;
  links: readonly [LinkedPage, LinkedPage];
}

type LinkedPage = readonly [label: string, page: keyof typeof PAGETYPE];

/** A sentence with two links to the operator's pages, for example the terms of use. */
export function PageLinks({ before, between, after, links: [first, second] }: PageLinksProps) {
  const text = useText();
  const navigation = useAppNavigation();

  const words = (key: string) => <Text style={styles.words}>{text(key).trim()}</Text>;
  const link = ([label, page]: LinkedPage) => (
    <Button
      role="link"
      onPress={() => navigation.navigate(routeNames.CMSHome, { customPageName: PAGETYPE[page] })}
    >
      <Text style={[styles.words, styles.link]}>{text(label).trim()}</Text>
    </Button>
  );

  return (
    <View style={styles.sentence}>
      {words(before)}
      {link(first)}
      {words(between)}
      {link(second)}
      {!!after && words(after)}
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: normalize(4),
  },
  words: {
    ...typography.paragraph,
    color: colors.textMuted,
    textAlign: 'center',
  },
  link: { color: colors.text, textDecorationLine: 'underline' },
});
