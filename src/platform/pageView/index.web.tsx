import { type CSSProperties, useRef } from 'react';
import { framedTypeface } from '../typefaces.web';
import type { HtmlPageProps, WebPageProps } from './types';

/** Shows a page of the platform. None of its scripts run; the app itself listens to its links. */
export function HtmlPage({ title, html, mayOpen }: HtmlPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const followLinks = () => {
    const page = frame.current?.contentDocument;
    page?.addEventListener('click', (event) => {
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
      if (!link) return;
      // A page without an address of its own would look for its headings in the app.
      const isHeading = link.getAttribute('href')?.startsWith('#');
      if (isHeading) page.getElementById(link.hash.slice(1))?.scrollIntoView();
      if (isHeading || !mayOpen(link.href)) event.preventDefault();
    });
  };

  return (
    <iframe
      ref={frame}
      title={title}
      srcDoc={`${html}<style>${framedTypeface}</style>`}
      sandbox="allow-same-origin"
      onLoad={followLinks}
      style={pageStyle}
    />
  );
}

/** Shows a page of the web, as far as its owner lets other pages frame it. */
export function WebPage({ address, onLoad }: WebPageProps) {
  const { host } = new URL(address);
  return (
    <iframe
      title={host}
      src={address}
      // All but taking the app's place.
      sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
      onLoad={({ currentTarget: { contentDocument } }) =>
        onLoad({ title: contentDocument?.title || host, address })
      }
      style={pageStyle}
    />
  );
}

/** Without the same colour scheme as its page a frame is never see-through. */
const pageStyle: CSSProperties = { flex: 1, border: 0, colorScheme: 'dark' };
