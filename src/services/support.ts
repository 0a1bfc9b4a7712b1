import { store } from '#/store';
import { setFooterData } from '#/store/miscellaneous';
import type { FooterEntry, StaticPage } from '#/store/records';
import { currentPlatformId } from './configuration';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { appLanguage } from './language';
import { accepted, postRequestAuthenticated, sendGetRequest, sendPostRequest } from './requests';

/** Links to help pages, social media and apps. */
export async function fetchFooterData(platformId = currentPlatformId()) {
  const { data } = await accepted(
    sendGetRequest<FooterEntry[]>(apiConstants.FETCH_FOOTER(platformId)),
  );
  store.dispatch(setFooterData(data ?? []));
  return data ?? [];
}

async function fetchPage(path: string, params?: object) {
  const answer = await accepted(sendGetRequest<StaticPage>(path, { params }));
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return answer.data;
}

/** A page of questions or text by its id. */
export const getStaticPageData = (id: string) => fetchPage(apiConstants.GET_HTML(id));

/** The terms of use or the privacy policy: one of `PAGETYPE`. */
export const getCustomPageData = (textType: string) =>
  fetchPage(apiConstants.GET_CUSTOM_PAGE, { textType });

/** What a page says in the language of the app, else in English. */
export function htmlOf(page?: StaticPage) {
  const { en: english, [appLanguage()]: inAppLanguage = english } = page?.formattedContent ?? {};
  return inAppLanguage ?? page?.content?.eng;
}

/** A request to the operator's support, from the signed-in viewer. */
export const createTicket = (body: { email: string; message: string; subject: string }) =>
  accepted(postRequestAuthenticated(apiConstants.CREATE_TICKET, body));

/** What can be wrong with a stream: identifier and label. */
export async function getTroubleShootIssueList() {
  const { data } = await accepted(
    sendGetRequest<{ issueTypeName: string; issueValue: string }[]>(
      apiConstants.RAISE_TROUBLESHOOT_ISSUE_LIST,
    ),
  );
  return data ?? [];
}

/** A report from the player. */
export const raiseTicket = (body: {
  ticket: { subject: string; description: Record<string, unknown> };
}) => accepted(sendPostRequest(apiConstants.RAISE_TROUBLESHOOT_TICKET, body));
