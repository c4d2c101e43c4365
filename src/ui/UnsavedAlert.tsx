import { AlertModal } from './AlertModal';
import type { useUnsavedChangesGuard } from './useUnsavedChangesGuard';

/** Asks somebody who leaves a form before what was entered is lost. */
export const UnsavedAlert = ({ leaving }: { leaving: ReturnType<typeof useUnsavedChangesGuard> }) =>
  leaving.isAsked && (
    <AlertModal
      alertModalText="Your changes are not saved, you still want to go back?"
      cancelText="NO"
      confirmText="YES, GO BACK"
      cancelAction={leaving.stay}
      confirmAction={leaving.leave}
    />
  );
