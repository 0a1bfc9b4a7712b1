import { type CSSProperties, useCallback, useEffect, useRef } from 'react';
import { framedTypeface } from '../typefaces.web';
import type { HtmlPageProps, WebPageProps } from './types';

/**
 * For HTML from the backend, such as the terms of use. The sandbox blocks scripts in the frame, so the app itself
 * listens for clicks on links.
 */
export function HtmlPage({ title, html, mayOpen }: HtmlPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const followLink = useCallback(
    (event: MouseEvent) => {
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
      if (!link) return;
      // Links to headings (`#…`) would load the app into the frame, because the page has no address of its own.
      const isHeading = link.getAttribute('href')?.startsWith('#');
      if (isHeading) link.ownerDocument.getElementById(link.hash.slice(1))?.scrollIntoView();
      if (isHeading || !mayOpen(link.href)) event.preventDefault();
    },
    [mayOpen],
  );

  const followLinks = useCallback(() => {
    frame.current?.contentWindow?.addEventListener('click', followLink);
  }, [followLink]);

  // `onLoad` is only called once all pictures and fonts have loaded, but links can be clicked before. It is still
  // needed if the frame gets a new window, as it does when `html` changes. Adding a listener twice has no effect.
  useEffect(followLinks, [followLinks]);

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

/** Only works for pages that allow being shown in a frame. */
export function WebPage({ address, onLoad }: WebPageProps) {
  const { host } = new URL(address);
  return (
    <iframe
      title={host}
      src={address}
      // Leaves out `allow-top-navigation`, with which the page could replace the app.
      sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
      onLoad={({ currentTarget: { contentDocument } }) =>
        onLoad({ title: contentDocument?.title || host, address })
      }
      style={pageStyle}
    />
  );
}

const pageStyle: CSSProperties = { flex: 1, border: 0 };
