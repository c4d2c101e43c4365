/*
 * Shows the sandbox's payment page in an iframe inside a modal dialog that fills the window.
 * `open` builds the dialog and returns. After that, a report from the page, the back button, the
 * close button or Escape ends the checkout through `close`, which removes the dialog and emits one
 * result. The emitter is shared by all subscribers, so each of them also hears about orders that
 * another screen has opened.
 */
import { backButton } from '../backButton';
import { createEmitter } from '../emitter';
import { sandboxUrl } from '../sandbox';
import type { CheckoutCallbacks, CheckoutError, Payment } from './types';

const results = createEmitter<(callbacks: CheckoutCallbacks) => void>();

const css = (bar: string, text: string) => `
.checkout { display: flex; flex-direction: column; box-sizing: border-box; width: 100%; height: 100%;
  max-width: none; max-height: none; border: 0; background: #10131f;
  padding: env(safe-area-inset-top) 0 env(safe-area-inset-bottom); }
.checkout header { display: flex; align-items: center; background: ${bar}; color: ${text};
  font: 700 16px 'ProductSans-Bold', system-ui, sans-serif; }
.checkout button { width: 50px; height: 50px; border: 0; background: none; color: inherit;
  font: 400 28px/1 system-ui, sans-serif; cursor: pointer; }
.checkout iframe { flex: 1; border: 0; }`;

const cancelledByUser: CheckoutError = {
  status: 'FAILED',
  message: 'Order cancelled by the user.',
  code: 'action_cancelled',
  type: 'request_failed',
};

/** Posted by the payment page when the user has finished. */
interface PageReport {
  orderId: string;
  error?: CheckoutError;
}

/**
 * Returns undefined for anything but a JSON text with a non-empty `orderId`, because a window can
 * receive messages of any shape from other scripts and frames. The text "null" parses without an
 * error, hence the `?.`. Repeating `orderId` after the spread only tells the compiler that it is
 * present.
 */
function readReport(data: unknown): PageReport | undefined {
  if (typeof data !== 'string') return undefined;
  try {
    const result = JSON.parse(data) as Partial<PageReport> | null;
    return result?.orderId ? { ...result, orderId: result.orderId } : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Shows the sandbox's payment page, which covers the app like the gateway's checkout on a phone.
 */
export const payment: Payment = {
  subscribe: (callbacks) => results.subscribe((notify) => notify(callbacks)),

  open({ sessionId, orderId, theme }) {
    if (!sessionId || !orderId) throw new Error('A checkout needs a session and an order');
    if (!sandboxUrl) throw new Error('A browser has no checkout but the sandbox’s');

    const dialog = document.createElement('dialog');
    dialog.className = 'checkout';
    dialog.setAttribute('aria-label', 'Payment');
    // The style element is part of the dialog, so `dialog.remove()` takes its rules away too and
    // they don't pile up over several checkouts.
    const style = document.createElement('style');
    style.textContent = css(theme.navigationBarBackgroundColor, theme.navigationBarTextColor);
    const header = document.createElement('header');
    const closeButton = document.createElement('button');
    closeButton.textContent = '×';
    closeButton.setAttribute('aria-label', 'Leave the payment');
    header.append(closeButton, 'Payment');
    const frame = document.createElement('iframe');
    frame.title = 'Payment page';
    // Without the encoding, a `&` or `#` in the session id would cut the parameter short.
    frame.src = `${sandboxUrl}/pages/checkout?session=${encodeURIComponent(sessionId)}`;

    // Every way out of the checkout ends here. The listeners and the dialog go before the result
    // is emitted, so a subscriber that opens the next checkout at once doesn't find the old one
    // still in place.
    const close = (error?: CheckoutError) => {
      window.removeEventListener('message', handleMessage);
      stopBackButton();
      dialog.remove();
      results.emit(({ onVerify, onError }) =>
        error ? onError(error, orderId) : onVerify(orderId),
      );
    };
    const handleMessage = ({ source, data }: MessageEvent<unknown>) => {
      // The message must come from this very iframe and name this order. A report about order "A"
      // while "B" is open is ignored, and the dialog stays.
      const result = source === frame.contentWindow ? readReport(data) : undefined;
      if (result?.orderId === orderId) close(result.error);
    };
    window.addEventListener('message', handleMessage);
    const stopBackButton = backButton.subscribe(() => {
      close(cancelledByUser);
      return true;
    });
    closeButton.onclick = () => close(cancelledByUser);
    // By default, browsers close any dialog on the second Escape.
    dialog.onkeydown = (event) => {
      if (event.key !== 'Escape') return;
      event.preventDefault();
      close(cancelledByUser);
    };

    dialog.append(style, header, frame);
    document.body.append(dialog);
    // `showModal` throws if the dialog is not in the document, so this must follow the `append`.
    dialog.showModal();
  },
};
