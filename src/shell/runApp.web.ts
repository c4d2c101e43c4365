import type { ComponentType } from 'react';
import { runAppInPage } from './runAppInPage';

const phoneSize = { width: 390, height: 844 };

/** Starts the app in the page. In a wide window, it runs in a frame with the size of a phone. */
export function runApp(name: string, load: () => ComponentType): void {
  const isInFrame = window.self !== window.top;
  if (!isInFrame && window.innerWidth > 1.5 * phoneSize.width) {
    showPhoneFrame();
    return;
  }
  // Delayed until the main script has run: browsers parse the whole script again for every error
  // that it throws, and feature checks throw some.
  queueMicrotask(() => runAppInPage(name, load()));
}

function showPhoneFrame(): void {
  const frame = document.createElement('iframe');
  frame.title = 'Phone';
  frame.src = window.location.href;
  frame.allow =
    'camera; microphone; geolocation; clipboard-read; clipboard-write; autoplay; web-share';
  Object.assign(frame.style, {
    width: `${phoneSize.width}px`,
    height: `min(${phoneSize.height}px, 100%)`,
    margin: 'auto',
    border: 'none',
    borderRadius: '24px',
  });
  Object.assign(document.body.style, { margin: '0', background: '#05070d' });
  document.getElementById('root')?.replaceChildren(frame);
  frame.addEventListener('load', () => frame.contentWindow?.focus());
}
