/*
 * Turns a height of 720 into "720P", and a missing or zero height into "Auto".
 */
import type { QualityEntry } from '../tracks/entries';

export const qualityTitle = ({ height }: QualityEntry) => (height ? `${height}P` : 'Auto');
