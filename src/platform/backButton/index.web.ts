import { leaveApp } from '../app/leaveApp';
import type { BackButton } from './types';

/**
 * The browser's own back button. The app keeps a few spare entries in the page's history; going back
 * takes one of them off, and that is the press. Browsers skip entries that a page adds by itself, so
 * the spare ones are laid in whenever the user touches the page.
 */
const SPARE_ENTRIES = 12;

const handlers: (() => boolean)[] = [];
let position = getPosition(history.state);

function getPosition(state: unknown): number {
  return state && typeof state === 'object' && 'spare' in state ? Number(state.spare) : 0;
}

function addSpareEntries(): void {
  while (position < SPARE_ENTRIES) {
    position += 1;
    history.pushState({ spare: position }, '');
  }
}

function handlePop({ state }: PopStateEvent): void {
  const previous = position;
  position = getPosition(state);
  // The forward button leads to spare entries too; it means nothing here.
  if (position >= previous) return;
  if (position === 0) addSpareEntries();
  const isHandled = [...handlers].some((handler) => handler());
  if (!isHandled) leaveApp();
}

window.addEventListener('popstate', handlePop);
window.addEventListener('pointerup', addSpareEntries, { capture: true });
window.addEventListener('keyup', addSpareEntries, { capture: true });

export const backButton: BackButton = {
  subscribe(handler) {
    const ownHandler = () => handler();
    handlers.unshift(ownHandler);
    return () => {
      const index = handlers.indexOf(ownHandler);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
};
