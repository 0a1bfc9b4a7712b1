import { getDrmToken } from '#/services/playbackRights';
import type { ContentMeta } from '#/services/readers/title';
import { store } from '#/store';
import { selectConfig } from '#/store/selectors';

/** Fetches what the licence server of a protected stream asks for. */
export async function fetchCredentials(
  { isDrm, encryptedData }: Pick<ContentMeta, 'isDrm' | 'encryptedData'>,
  licenceServer?: string,
) {
  // On televisions, the backend may name the licence server of a protected stream without setting `isDrm`.
  if (isDrm === undefined && licenceServer) {
    const certificateURL = selectConfig(store.getState())?.drmCertificateInfo?.certificateUrl;
    return { drm: true, widevineLicenseServer: licenceServer, certificateURL };
  }
  if (!isDrm) return undefined;
  const subscriptionDtl = store.getState().home.userSubscriptionDetails?.packValidationCode;
  const token = await getDrmToken({
    offlineDownload: false,
    contentDtl: encryptedData,
    subscriptionDtl,
  });
  return { ...token, drm: true };
}
