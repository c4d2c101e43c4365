import { leaveApp } from '../app/leaveApp';
import type { BackButton } from './types';

/**
 * The browser's own back button. The app keeps a few spare entries in the page's history; going back
 * takes one of them off, and that is the press. Browsers skip entries that a page adds by itself, so
 * the spare ones are laid in whenever the user touches the page.
 */
const SPARE = 12;

const handlers: (() => boolean)[] = [];
let position = positionOf(history.state);

function positionOf(state: unknown): number {
  return state && typeof state === 'object' && 'spare' in state ? Number(state.spare) : 0;
}

function layIn(): void {
  while (position < SPARE) {
    position += 1;
    history.pushState({ spare: position }, '');
  }
}

function handlePop({ state }: PopStateEvent): void {
  const previous = position;
  position = positionOf(state);
  // The forward button leads to spare entries too; it means nothing here.
  if (position >= previous) return;
  if (position === 0) layIn();
  const isTaken = [...handlers].some((handler) => handler());
  if (!isTaken) leaveApp();
}

window.addEventListener('popstate', handlePop);
window.addEventListener('pointerup', layIn, { capture: true });
window.addEventListener('keyup', layIn, { capture: true });

export const backButton: BackButton = {
  subscribe(handler) {
    const own = () => handler();
    handlers.unshift(own);
    return () => {
      const index = handlers.indexOf(own);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
};
