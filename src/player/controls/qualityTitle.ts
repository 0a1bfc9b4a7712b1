import type { QualityEntry } from '../types';

export const qualityTitle = ({ height }: QualityEntry) => (height ? `${height}P` : 'Auto');
