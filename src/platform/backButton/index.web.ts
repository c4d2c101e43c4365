import { leaveApp } from '../app/leaveApp';
import type { BackButton } from './types';

/**
 * Handles the browser's back button. The app adds spare entries to the history, and going back
 * removes one of them. Browsers skip entries that were added without a user action, so the app adds
 * them after taps and key presses.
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
  // Ignores the forward button, which also leads to spare entries.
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
