import { LANGUAGE_CODE } from '#/constants/languages';
import { store } from '#/store';
import { setFooterData } from '#/store/miscellaneous';
import { textIn } from '#/utils/languages';
import { currentPlatformId } from './configuration';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { appLanguage } from './language';
import { type StaticPage, toFooterEntry, toStaticPage } from './records/helpPage';
import { id, list, record } from './records/reading';
import { accepted, postRequestAuthenticated, sendGetRequest, sendPostRequest } from './requests';

/** Links to help pages, social media and apps. */
export async function fetchFooterData(platformId = currentPlatformId()) {
  const { data } = await accepted(sendGetRequest(apiConstants.FETCH_FOOTER(platformId)));
  store.dispatch(setFooterData(list(toFooterEntry)(data) ?? []));
}

async function fetchPage(path: string, params?: object) {
  const answer = await accepted(sendGetRequest(path, { params }));
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return toStaticPage(answer.data);
}

/** A page of questions or text by its id. */
export const getStaticPageData = (id: string) => fetchPage(apiConstants.GET_HTML(id));

/** The terms of use or the privacy policy: one of `PAGETYPE`. */
export const getCustomPageData = (textType: string) =>
  fetchPage(apiConstants.GET_CUSTOM_PAGE, { textType });

/** What a page says in the language of the app, else in English. */
export const htmlOf = ({ html }: StaticPage = {}) =>
  textIn(html, appLanguage()) ?? textIn(html, LANGUAGE_CODE.en);

interface SupportTicketRequest {
  email: string;
  message: string;
  subject: string;
}

/** A request to the operator's support, from the signed-in viewer. */
export const createTicket = (body: SupportTicketRequest) =>
  accepted(postRequestAuthenticated(apiConstants.CREATE_TICKET, { ...body }));

const toIssue = record({ issueTypeName: id, issueValue: id });

/** What can be wrong with a stream: identifier and label. */
export async function getTroubleShootIssueList() {
  const { data } = await accepted(sendGetRequest(apiConstants.RAISE_TROUBLESHOOT_ISSUE_LIST));
  return list(toIssue)(data) ?? [];
}

interface TroubleshootTicketRequest {
  ticket: { subject: string; description: Record<string, unknown> };
}

/** A report from the player. */
export const raiseTicket = (body: TroubleshootTicketRequest) =>
  accepted(sendPostRequest(apiConstants.RAISE_TROUBLESHOOT_TICKET, body));
