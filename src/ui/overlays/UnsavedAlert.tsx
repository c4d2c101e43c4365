import type { useUnsavedChangesGuard } from '../hooks/useUnsavedChangesGuard';
import { AlertModal } from './AlertModal';

export const UnsavedAlert = ({ guard }: { guard: ReturnType<typeof useUnsavedChangesGuard> }) =>
  guard.isPromptShown && (
    <AlertModal
      alertModalText="Your changes are not saved, you still want to go back?"
      cancelText="NO"
      confirmText="YES, GO BACK"
      cancelAction={guard.stay}
      confirmAction={guard.leave}
    />
  );
