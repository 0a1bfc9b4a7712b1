/*
 * Turns text into an SVG QR code with one path square per dark dot: at side 21, index 45 becomes
 * "M3 2h1v1h-1z".
 */
import { toQR } from 'toqr';
import { plain } from './routes';

export function drawQrCode(address: string) {
  const dots = toQR(address);
  const side = Math.sqrt(dots.length);
  const path = [...dots]
    .map((isDark, index) => (isDark ? `M${index % side} ${Math.floor(index / side)}h1v1h-1z` : ''))
    .join('');
  return plain(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-1 -1 ${side + 2} ${side + 2}" shape-rendering="crispEdges"><path d="${path}"/></svg>`,
    'image/svg+xml',
  );
}
