/*
 * Fetches one text page and shows its HTML in the colours of the app. Links in the page go through
 * `mayOpenInside`, which decides whether they load here or are handed over.
 */
import {
  GradientHeader,
  GradientWrapper,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
} from '#/components';
import { LANGUAGE_CODE } from '#/constants/languages';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { HtmlPage } from '#/platform/pageView';
import { useFetched } from '#/services/fetching/fetched';
import { getCustomPageData, getStaticPageData, htmlOf } from '#/services/support';
import { textIn } from '#/utils/languages';
import { inAppColours } from './inAppColours';
import { mayOpenInside } from './pageLinks';

/** Shows a text page from the backend, such as the terms, the privacy policy or the FAQ. */
export function CMSHome() {
  const text = useText();
  const { customPageName, pageType = '', pageId = '' } = useRouteParams<'CMSHome'>();
  // A `customPageName` takes precedence; `pageId` counts only without one.
  const {
    answer: page,
    hasFailed,
    reload,
  } = useFetched(() =>
    customPageName ? getCustomPageData(customPageName) : getStaticPageData(pageId),
  );
  // The English name of the page serves as a text key. `pageType` fills in while there is no title
  // from it.
  const title = text(textIn(page?.name, LANGUAGE_CODE.en)) || pageType;
  // Checked before `hasFailed`, so a page that has HTML stays visible even when a failure is
  // reported.
  const html = htmlOf(page);

  return (
    <GradientWrapper>
      <GradientHeader title={title} />
      {html ? (
        <HtmlPage title={title} html={inAppColours(html)} mayOpen={mayOpenInside} />
      ) : hasFailed ? (
        <LoadFailure onRetry={reload} />
      ) : page ? (
        <NoDataPlaceHolder />
      ) : (
        <Loader overlay={false} />
      )}
    </GradientWrapper>
  );
}
