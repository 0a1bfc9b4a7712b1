interface PageAnswer {
  /** The headers of the request as JSON. */
  headers: string;
  answer: Promise<Response>;
}

type PageAnswers = Record<string, PageAnswer | undefined>;

const page = window as { pageAnswers?: PageAnswers };

/**
 * Responses to the requests that `scripts/pageRequests.js` has sent while the app's script was loading, by the address
 * of the request. From now on the app sends all requests itself.
 */
const answers = page.pageAnswers ?? {};
delete page.pageAnswers;

/**
 * Returns the response if `scripts/pageRequests.js` has already sent this request. Only the first request to an address
 * can get it, because later ones need fresh data.
 */
export function takePageAnswer(address: string, headers: [string, string][]) {
  const sent = answers[address];
  delete answers[address];
  return sent?.headers === JSON.stringify(headers.map(String).sort()) ? sent.answer : undefined;
}
