/** By the words of their requests; `scripts/pageRequests.js` puts them into the page. */
const answers: Record<string, Promise<Response>> = (
  window as { pageAnswers?: Record<string, Promise<Response>> }
).pageAnswers ?? {};

/** The answer to a request that the page has sent already, once. */
export function takePageAnswer(address: string, headers: [string, string][]) {
  const words = JSON.stringify([address, headers.map(String).sort()]);
  const answer = answers[words];
  delete answers[words];
  return answer;
}
