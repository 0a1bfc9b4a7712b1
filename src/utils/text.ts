/** Splits a text before and after the first `part`, so that pages can highlight that part. Ignores case. */
export function searchAndSplitString(text: string, part: string): string[] {
  const start = part ? text.toLowerCase().indexOf(part.toLowerCase()) : -1;
  if (start < 0) return [text];
  const end = start + part.length;
  const pieces = [text.slice(start, end), text.slice(end)];
  return start ? [text.slice(0, start), ...pieces] : pieces;
}

/** "viewer@example.com" as "v******r@example.com" */
export function getEncrypedEmail(address: string) {
  return `${address.slice(0, 1)}******${address.slice(Math.max(address.indexOf('@') - 1, 0))}`;
}

/** "viewer@mail.example.com" as "viewer@************.com" */
export function maskEmail(address?: string) {
  if (!address) return undefined;
  const [name, domain = ''] = address.split('@');
  const lastDot = domain.lastIndexOf('.');
  if (lastDot < 0) return `${name}@${'*'.repeat(domain.length)}`;
  return `${name}@${'*'.repeat(lastDot)}${domain.slice(lastDot)}`;
}

/** "712345678" as "** **** 5678" */
export const getMaskedMobileNumber = (number: string) => `** **** ${number.slice(-4)}`;

/** Keeps only the end of a long text. A word that was cut in two is dropped. */
export function trimText(text: string, limit = 150) {
  if (text.length <= limit) return text;
  const end = text.slice(-limit);
  return `...${end.slice(Math.max(end.indexOf(' '), 0))}`;
}

/** "S2 E3", or "E3" for a series without seasons. */
export const episodeCode = ({
  seasonNumber,
  episodeNumber,
}: {
  seasonNumber?: number;
  episodeNumber?: number;
}) =>
  [seasonNumber && `S${seasonNumber}`, episodeNumber && `E${episodeNumber}`]
    .filter(Boolean)
    .join(' ');

export const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');
