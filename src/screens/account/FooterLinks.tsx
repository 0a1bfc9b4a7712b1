import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { applyCustomToast, COLORS, ListRow, normalize, RowGroup } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { fetchFooterData } from '#/services/support';
import { useAppSelector } from '#/store';
import { getFullImagePath } from '#/store/images';
import type { FooterEntry } from '#/store/records';
import { selectDictionary } from '#/store/selectors';

/** The pages that the operator publishes. */
function useFooterLinks() {
  const links = useAppSelector(({ miscellaneous }) => miscellaneous.footerData);
  const dictionary = useAppSelector(selectDictionary);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another dictionary means another language
  useEffect(() => {
    fetchFooterData().catch(() => {});
  }, [dictionary]);

  return links ?? [];
}

export function FooterLinks() {
  const text = useText();
  const links = useFooterLinks();
  const navigation = useAppNavigation();
  if (links.length === 0) return null;

  const open = ({
    URL: address,
    ID: pageId,
    PAGE_NAME: name,
  }: NonNullable<FooterEntry['data']>) => {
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
              tintColor={COLORS.COLOR_FFFFFF}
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
