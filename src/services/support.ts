/*
 * Loads help content and sends the viewer's requests for help. Each call passes through
 * `accepted`, and functions from `readers` convert the fetched data before it is used. Footer
 * entries go into the store, while pages and issues are returned to the caller.
 */
import { LANGUAGE_CODE } from '#/constants/languages';
import { store } from '#/store';
import { setFooterData } from '#/store/miscellaneous';
import { textIn } from '#/utils/languages';
import { currentPlatformId } from './configuration';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { appLanguage } from './language';
import { type StaticPage, toFooterEntry, toStaticPage } from './readers/helpPage';
import { id, list, record } from './readers/reading';
import { accepted, postRequestAuthenticated, sendGetRequest, sendPostRequest } from './requests';

/** Fetches the links to help pages, social media and apps. */
export async function fetchFooterData(platformId = currentPlatformId()) {
  const { data } = await accepted(sendGetRequest(apiConstants.FETCH_FOOTER(platformId)));
  // If the conversion yields nothing, an empty list replaces the links stored before.
  store.dispatch(setFooterData(list(toFooterEntry)(data) ?? []));
}

async function fetchPage(path: string, params?: object) {
  const answer = await accepted(sendGetRequest(path, { params }));
  // An accepted answer may still lack `data`. Throwing here lets callers treat a missing page like
  // any other failure.
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return toStaticPage(answer.data);
}

/** Fetches a page that the operator has written, for example a list of questions. */
export const getStaticPageData = (id: string) => fetchPage(apiConstants.GET_HTML(id));

/** `textType` is one of `PAGETYPE`, for example the terms of use. */
export const getCustomPageData = (textType: string) =>
  fetchPage(apiConstants.GET_CUSTOM_PAGE, { textType });

/**
 * English stands in if the app's language has no text. An empty text counts as found, because `??`
 * only passes over null and undefined. The default covers a page that is still undefined, but not
 * null.
 */
export const htmlOf = ({ html }: StaticPage = {}) =>
  textIn(html, appLanguage()) ?? textIn(html, LANGUAGE_CODE.en);

interface SupportTicketRequest {
  email: string;
  message: string;
  subject: string;
}

/**
 * Sent as an authenticated request, unlike `raiseTicket`.
 */
export const createTicket = (body: SupportTicketRequest) =>
  accepted(postRequestAuthenticated(apiConstants.CREATE_TICKET, { ...body }));

const toIssue = record({ issueTypeName: id, issueValue: id });

export async function getTroubleShootIssueList() {
  const { data } = await accepted(sendGetRequest(apiConstants.RAISE_TROUBLESHOOT_ISSUE_LIST));
  return list(toIssue)(data) ?? [];
}

interface TroubleshootTicketRequest {
  ticket: { subject: string; description: Record<string, unknown> };
}

export const raiseTicket = (body: TroubleshootTicketRequest) =>
  accepted(sendPostRequest(apiConstants.RAISE_TROUBLESHOOT_TICKET, body));
