import { AlertModal } from './AlertModal';

interface UnsavedAlertProps {
  onStay: () => void;
  onLeave: () => void;
}

/** Asks somebody who leaves a form before what was entered is lost. */
export const UnsavedAlert = ({ onStay, onLeave }: UnsavedAlertProps) => (
  <AlertModal
    alertModalText="Your changes are not saved, you still want to go back?"
    cancelText="NO"
    confirmText="YES, GO BACK"
    cancelAction={onStay}
    confirmAction={onLeave}
  />
);
