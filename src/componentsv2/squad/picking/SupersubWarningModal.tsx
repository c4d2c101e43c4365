import { AlertModal } from '../../../ui/AlertModal';
import { ScreenWindow } from '../../../ui/ScreenWindow';

export interface SupersubWarningModalProps {
  /** The real team with no pick to spare. */
  teamName: string;
  /** Both are told whether the warning shall never come again. */
  ssWarningCancelAction: (isOver: boolean) => void;
  ssWarningConfirmAction: (isOver: boolean) => void;
}

/** Before the captain is chosen: nobody of a team with four picks can become the supersub. */
export const SupersubWarningModal = (props: SupersubWarningModalProps) => (
  <ScreenWindow onBack={() => props.ssWarningCancelAction(false)}>
    <AlertModal
      headerImage
      alertModalText={`${props.teamName} player cannot be a Supersub`}
      cancelText="EDIT SQUAD"
      confirmText="Understood"
      cancelAction={() => props.ssWarningCancelAction(false)}
      confirmAction={() => props.ssWarningConfirmAction(false)}
    />
  </ScreenWindow>
);
