import { COLORS } from '#/components';

/** Overrides the page's own colours, because most pages are made for a white background. */
const looks = `<meta name="viewport" content="width=device-width, initial-scale=1"><style>
  :root { color-scheme: dark; }
  body { margin: 0 auto !important; max-width: 640px; padding: 8px 20px 48px !important;
    font: 16px/1.6 Roboto, system-ui, sans-serif; overflow-wrap: break-word; }
  html, body, body * { background: none !important; color: ${COLORS.COLOR_F2F2F7CC} !important; }
  :is(h1, h2, h3, h4, summary), :is(h1, h2, h3, h4, summary) * { color: ${COLORS.COLOR_FFFFFF} !important; }
  a, a * { color: ${COLORS.COLOR_60D7FB} !important; }
  body > :first-child { margin-top: 0; }
  img, video { max-width: 100%; height: auto; }
  details { padding: 14px 0; border-bottom: 1px solid ${COLORS.COLOR_FFFFFF33}; }
  summary { cursor: pointer; font-weight: 600; }
</style>`;

/** `html` may also be a whole page, because browsers ignore a second doctype and a second `<html>`. */
export const inAppColours = (html: string) => `<!doctype html>${looks}${html}`;
