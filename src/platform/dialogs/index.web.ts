import { backButton } from '../backButton';
import type { DialogButton, Dialogs } from './types';

const css = `
.alert { width: min(320px, 86vw); box-sizing: border-box; padding: 20px; border: 0; border-radius: 16px;
  background: #1b2030; color: #fff; font: 400 15px/1.4 'ProductSans-Regular', system-ui, sans-serif; }
.alert::backdrop { background: rgb(0 0 0 / 60%); }
.alert h2 { margin: 0 0 8px; font-size: 17px; }
.alert p { margin: 0; color: #c6cbd8; white-space: pre-line; overflow-wrap: anywhere; }
.alert footer { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; margin-top: 16px; }
.alert button { min-height: 44px; padding: 0 14px; border: 0; border-radius: 8px; background: none;
  color: #7da7ff; font: inherit; font-weight: 700; cursor: pointer; }
.alert button[data-style='destructive'] { color: #ff6b6b; }
.alert button:focus-visible { outline: 2px solid #7da7ff; }`;

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  text: string,
): HTMLElementTagNameMap[Tag] {
  const created = document.createElement(tag);
  created.textContent = text;
  return created;
}

const OK: readonly DialogButton[] = [{ text: 'OK' }];

export const dialogs: Dialogs = {
  alert(title, message, buttons = OK, { cancelable = false, onDismiss } = {}) {
    const dialog = element('dialog', '');
    dialog.className = 'alert';
    dialog.setAttribute('role', 'alertdialog');
    dialog.setAttribute('aria-label', title || (message ?? ''));

    const close = (then?: () => void) => {
      stopBackButton();
      dialog.remove();
      then?.();
    };
    const dismiss = () => {
      if (cancelable) close(onDismiss);
    };

    const footer = element('footer', '');
    for (const { text, style = 'default', onPress } of buttons) {
      const button = element('button', text);
      button.dataset.style = style;
      button.onclick = () => close(onPress);
      footer.append(button);
    }
    dialog.append(element('style', css));
    if (title) dialog.append(element('h2', title));
    if (message) dialog.append(element('p', message));
    dialog.append(footer);

    dialog.onclick = ({ target, clientX, clientY }) => {
      const { left, right, top, bottom } = dialog.getBoundingClientRect();
      const isInside = clientX >= left && clientX <= right && clientY >= top && clientY <= bottom;
      if (target === dialog && !isInside) dismiss();
    };
    // By default, browsers close any dialog on the second Escape.
    dialog.onkeydown = (event) => {
      if (event.key !== 'Escape') return;
      event.preventDefault();
      dismiss();
    };
    const stopBackButton = backButton.subscribe(() => {
      dismiss();
      return true;
    });
    document.body.append(dialog);
    dialog.showModal();
  },
};
