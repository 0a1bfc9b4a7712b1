import {
  GradientHeader,
  GradientWrapper,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
} from '#/components';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { HtmlPage } from '#/platform/pageView';
import { useFetched } from '#/services/fetching/fetched';
import { getCustomPageData, getStaticPageData, htmlOf } from '#/services/support';
import { inAppColours } from './inAppColours';
import { mayOpenInside } from './pageLinks';

/** A page that the operator writes: terms, privacy, questions and answers. */
export function CMSHome() {
  const text = useText();
  const { customPageName, pageType = '', pageId = '' } = useRouteParams<'CMSHome'>();
  const {
    answer: page,
    hasFailed,
    reload,
  } = useFetched(() =>
    customPageName ? getCustomPageData(customPageName) : getStaticPageData(pageId),
  );
  const title = text(page?.name?.en) || pageType;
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
