import type { Evening } from './evening';

/** Tells an evening: its steps, and what a viewer would complain about. */
export const tell = ({ steps, complaints }: Evening) =>
  [...steps, ...complaints.slice(0, 4).map((complaint) => `=> ${complaint}`)].join('\n');
