import {
  GradientHeader,
  GradientWrapper,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
} from '#/components';
import { useRouteParams } from '#/navigation/params';
import { HtmlPage } from '#/platform/pageView';
import { useFetched } from '#/services/fetched';
import { getCustomPageData, getStaticPageData } from '#/services/support';
import { inAppColours } from './inAppColours';
import { mayOpenInside } from './pageLinks';

/** A page that the operator writes: terms, privacy, questions and answers. */
export function CMSHome() {
  const { customPageName, pageType = '', pageId = '' } = useRouteParams<'CMSHome'>();
  const {
    answer: page,
    hasFailed,
    reload,
  } = useFetched(() =>
    customPageName ? getCustomPageData(customPageName) : getStaticPageData(pageId),
  );
  const title = page?.name?.en ?? pageType;
  const html = page?.formattedContent?.en ?? page?.content?.eng;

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
