/*
 * Shows the television's settings as a greeting above two columns: a list of entries and the pane
 * that the chosen entry opens. The list sets `pane`, which selects the content on the right, or
 * `page`, which opens `QrPage` on top. The two are independent, so closing a page returns to the
 * same pane. The published footer links feed both the list and the help pane.
 */
import { Image } from 'expo-image';
import { type ReactNode, useId, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { COLORS, Icon, type IconName, normalize, normalizeHeight, typography } from '#/components';
import { useFooterLinks } from '#/flows/settings/useFooterLinks';
import { signInFor } from '#/flows/signInFor';
import { confirmTelevisionSignOut } from '#/flows/signOut';
import { useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import { FocusGroup, systemMayScroll } from '#/platform/focus/remote';
import { versionText } from '#/services/version';
import { useAppSelector } from '#/store';
import { getFullImagePath } from '#/store/images';
import { selectIsSignedIn } from '#/store/selectors';
import type { FooterPage } from '#/store/types';
import { GlowPage } from '../parts/GlowPage';
import { edge } from '../parts/sizes';
import { Entry } from './Entry';
import { Greeting } from './Greeting';
import { Help, isHelpCentre } from './Help';
import { PreferredLanguage } from './PreferredLanguage';
import { QrPage } from './QrPage';
import { RegisteredDevices } from './RegisteredDevices';

const iconSize = normalize(36);

/**
 * Fixes the icon's name and leaves the colour open, in the form that `renderIcon` of `Entry`
 * expects. `Entry` then passes a dark colour while it has the focus and a light one otherwise.
 */
const own = (name: IconName) => (color: string) => (
  <Icon name={name} size={iconSize} color={color} />
);

/**
 * The counterpart of `own` for published pictures, which are tinted to follow the focus too. The
 * label is empty because the entry is already named by its title.
 */
const drawn = (picture?: string) => (color: string) => (
  <Image
    source={getFullImagePath(picture)}
    tintColor={color}
    accessibilityLabel=""
    style={styles.icon}
  />
);

type ColumnProps = { style: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Each column scrolls by itself, so a long pane doesn't move the list. The gap is set on the group
 * because the group, not the scroll view, is the parent of the children.
 */
const Column = ({ style, children }: ColumnProps) => (
  <ScrollView scrollEnabled={systemMayScroll} showsVerticalScrollIndicator={false} style={style}>
    <FocusGroup remember style={styles.column}>
      {children}
    </FocusGroup>
  </ScrollView>
);

/**
 * Shared by the greeting and the last entry of the list, so both start the same flow with the home
 * screen as its page.
 */
const signIn = () => signInFor({ page: { name: routeNames.HOME_SCREEN } }, 'Settings');

export function SettingsTv() {
  const text = useText();
  // Ties three places together: where the page begins, where the Down key leads from the greeting,
  // and the first entry, which carries the id.
  const firstId = useId();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const published = useFooterLinks();
  // A link without `data` becomes an empty object, so `isHelpCentre` can still read it and returns
  // false.
  const pagesOf = (links: typeof published) => links.map(({ data = {} }) => data);
  // The filter runs first because `footerTypes` belongs to the link and is lost once only `data`
  // is left. The help pane gets the pages of all links, whatever their type.
  const pages = pagesOf(published.filter(({ footerTypes }) => footerTypes === 'LINK'));
  // Starts with the languages, which a guest can use as well, unlike the devices.
  const [pane, setPane] = useState<'language' | 'devices' | 'help'>('language');
  const [page, setPage] = useState<FooterPage>();

  // The help centre takes two steps: its entry sets `pane` to "help", and its line in that pane
  // then calls `setPage`, which opens the modal. Other published entries call `setPage` at once
  // and leave the pane alone.
  return (
    <GlowPage begin={firstId}>
      <View style={styles.page}>
        <Greeting below={firstId} onSignIn={signIn} />
        <View style={styles.columns}>
          <Column style={styles.list}>
            <Entry
              focusId={firstId}
              title={text('languageSettings')}
              renderIcon={own('Language')}
              selected={pane === 'language'}
              onPress={() => setPane('language')}
            />
            <Entry
              title={text('registeredDevices')}
              renderIcon={own('Devices')}
              selected={pane === 'devices'}
              onPress={() => setPane('devices')}
            />
            {pages.map((one) => (
              <Entry
                key={one.PAGE_NAME}
                title={text(one.PAGE_NAME)}
                renderIcon={drawn(one.ICON_SVG)}
                selected={pane === 'help' && isHelpCentre(one)}
                onPress={() => (isHelpCentre(one) ? setPane('help') : setPage(one))}
              />
            ))}
            <Entry
              title={text(isSignedIn ? 'logout' : 'login')}
              renderIcon={own('Logout')}
              onPress={() => (isSignedIn ? confirmTelevisionSignOut() : signIn())}
            />
          </Column>
          <Column style={styles.pane}>
            {pane === 'language' && <PreferredLanguage />}
            {pane === 'devices' && <RegisteredDevices />}
            {pane === 'help' && <Help pages={pagesOf(published)} onOpen={setPage} />}
          </Column>
        </View>
        <Text style={styles.version}>
          {text('version')}: {versionText()}
        </Text>
      </View>
      {page && <QrPage page={page} onClose={() => setPage(undefined)} />}
    </GlowPage>
  );
}

/**
 * A scroll view grows by default, so `list` needs `flexGrow: 0` to keep its width, and `pane`
 * takes the rest of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: normalizeHeight(36), marginRight: edge.x },
  columns: { flex: 1, flexDirection: 'row', gap: normalize(50) },
  column: { gap: normalizeHeight(16) },
  list: { flexGrow: 0, width: normalize(530) },
  pane: { flex: 1 },
  icon: { width: iconSize, height: iconSize },
  version: {
    ...typography.hint,
    color: COLORS.COLOR_F2F2F7CC,
    textAlign: 'right',
  },
});
