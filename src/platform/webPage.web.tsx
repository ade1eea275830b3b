import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react';

import type { WebPage as WebPageType } from './webPage.types';

export const WebPage: WebPageType = ({ url, handle, trusted, isolated, style, onLoad, onMessage }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const page = URL.canParse(url, window.location.href) ? new URL(url, window.location.href) : undefined;
  const isPage = page !== undefined && /^(https?|blob):$/.test(page.protocol);
  const origin = page?.origin ?? '';
  const hear = useRef(onMessage);
  useEffect(() => {
    hear.current = onMessage;
  });

  // Made anew with each drawing, it would be gone while others take leave of the page.
  useImperativeHandle(handle, () => ({ post: (data) => frame.current?.contentWindow?.postMessage(data, origin) }), [
    origin,
  ]);
  useEffect(() => {
    const listener = (event: MessageEvent) => {
      if (event.source === frame.current?.contentWindow && event.origin === origin)
        hear.current?.({ nativeEvent: { data: event.data as string } });
    };
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, [origin]);

  if (!isPage) return null;
  return (
    <iframe
      ref={frame}
      title="Page"
      src={page.href}
      onLoad={onLoad}
      // Any other page is a guest: it may run, but neither leave its frame nor use the devices.
      sandbox={trusted ? undefined : `allow-scripts allow-forms allow-popups ${isolated ? '' : 'allow-same-origin'}`}
      allow={trusted ? 'camera; microphone; autoplay; fullscreen; encrypted-media' : 'fullscreen'}
      style={{ border: 0, width: '100%', height: '100%', ...(style as CSSProperties) }}
    />
  );
};
