/**
 * Responses to the requests that `scripts/pageRequests.js` sends while the app's script is still loading. The keys are
 * the address and the headers of each request as JSON.
 */
const answers: Record<string, Promise<Response>> = (
  window as { pageAnswers?: Record<string, Promise<Response>> }
).pageAnswers ?? {};

/**
 * Returns the response if `scripts/pageRequests.js` has already sent this request. Each response is returned only once,
 * because later calls need fresh data.
 */
export function takePageAnswer(address: string, headers: [string, string][]) {
  const words = JSON.stringify([address, headers.map(String).sort()]);
  const answer = answers[words];
  delete answers[words];
  return answer;
}
