/*
 * Lists the footer pages that `useFooterLinks` supplies and opens the pressed one, either in the
 * browser screen or as a content page. Labels go through the translations, and icons are resolved
 * to full image paths.
 */
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { applyCustomToast, colors, ListRow, normalize, RowGroup } from '#/components';
import { useFooterLinks } from '#/flows/settings/useFooterLinks';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { getFullImagePath } from '#/store/images';
import type { FooterPage } from '#/store/types';

export function FooterLinks() {
  const text = useText();
  const links = useFooterLinks();
  const navigation = useAppNavigation();
  // Without this, an empty row group would take up space in the page. It has to stay below the
  // hooks, which must run on every render.
  if (links.length === 0) return null;

  // An address wins over a page ID: an entry with both opens the browser. With neither, there is
  // nothing to open, and a toast answers the press.
  const open = ({ URL: address, ID: pageId, PAGE_NAME: name }: FooterPage) => {
    if (address) {
      navigation.navigate(routeNames.BROWSER, { redirectUrl: address });
    } else if (pageId) {
      navigation.navigate(routeNames.CMSHome, { pageType: text(name), pageId });
    } else {
      applyCustomToast('Under development, stay tuned!');
    }
  };

  return (
    <RowGroup>
      {links.map(({ data = {} }) => (
        <ListRow
          key={data.PAGE_NAME}
          icon={
            <Image
              source={getFullImagePath(data.ICON_SVG)}
              tintColor={colors.text}
              accessibilityLabel=""
              style={styles.icon}
            />
          }
          label={text(data.PAGE_NAME)}
          onPress={() => open(data)}
        />
      ))}
    </RowGroup>
  );
}

const styles = StyleSheet.create({ icon: { width: normalize(24), height: normalize(24) } });
