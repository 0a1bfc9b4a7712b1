/*
 * Serves the list of problems that viewers can report and stores their reports in the state of the
 * demo. The texts of the list go through `said` with the current call, while `issueTypeName` stays
 * the same.
 */
import { said } from '../platform/languages';
import { get, ok, post, refuse } from '../routes';

const issueTypes = [
  { issueTypeName: 'VIDEO', issueValue: 'The picture stops or is blurred' },
  { issueTypeName: 'AUDIO', issueValue: 'There is no sound, or the wrong language' },
  { issueTypeName: 'SUBTITLES', issueValue: 'Subtitles are missing or late' },
  { issueTypeName: 'PLAYBACK', issueValue: 'The title does not start' },
  { issueTypeName: 'OTHER', issueValue: 'Something else' },
];

export const supportRoutes = [
  get('subscriber-activity-service/v1/tickets/issue-types', (call) =>
    ok(issueTypes.map((type) => ({ ...type, issueValue: said(type.issueValue, call) }))),
  ),
  post('subscriber-activity-service/v1/tickets', ({ body, state }) => {
    const ticket = body.ticket as Record<string, unknown> | undefined;
    if (!ticket?.description) return refuse('#ERR-700-400', 'Please describe the problem', 400);
    // Must happen before the id is made from the length of the list: the first ticket gets
    // "T-1001".
    state.catalogue.tickets.push(ticket);
    return ok(
      { ticketId: `T-${1000 + state.catalogue.tickets.length}` },
      { message: 'Thank you. We will look into it.' },
    );
  }),
];
