/*
 * Draws the logo that stands in for a picture. A tenant's logo takes precedence in all three
 * sizes; otherwise an icon is used, except for banners, which stay empty.
 */
import { Image } from 'expo-image';
import platformFlags from '#/platform/flags';
import { Icon } from '../icons/Icon';
import { normalize } from '../theme/scaling';
import { useTenantLogo } from '../theme/ThemeProvider';
import { COLORS } from '../theme/themeTokens';

export type LogoSize = 'small' | 'regular' | 'banner';

const square = (side: number) => ({ width: normalize(side), height: normalize(side) });

const tenantLogoSizes = {
  small: square(30),
  regular: square(70),
  banner: { width: normalize(300), height: normalize(350) },
};

/**
 * Has no `banner` entry, because `PlaceholderLogo` returns before the lookup in that case. That
 * early return also lets TypeScript accept `ownLogoSizes[size]`.
 */
const ownLogoSizes = {
  small: normalize(22),
  regular: normalize(platformFlags.isTab || platformFlags.isTV ? 70 : 40),
};

/**
 * The hook runs before any return, as React requires the same hooks on each render.
 */
export function PlaceholderLogo({ size }: { size: LogoSize }) {
  const tenantLogo = useTenantLogo();
  if (tenantLogo) {
    return (
      <Image
        source={tenantLogo}
        accessibilityLabel=""
        contentFit="contain"
        style={tenantLogoSizes[size]}
      />
    );
  }
  if (size === 'banner') return null;
  // An icon renders faster than an image. That matters, because a page of rails shows dozens of placeholders.
  return (
    <Icon name="Mivo" size={ownLogoSizes[size]} color={COLORS.COLOR_FFFFFF4D} strokeWidth={1.5} />
  );
}
