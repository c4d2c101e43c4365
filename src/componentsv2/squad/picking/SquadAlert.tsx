import type { useUnsavedChangesGuard } from '../../../ui/hooks/useUnsavedChangesGuard';
import { AlertModal } from '../../../ui/overlays/AlertModal';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';

interface SquadAlertProps {
  goBack: () => void;
  onLeave: () => void;
  /** Asks for confirmation if a link or a notification leaves the screen. */
  leaveGuard: ReturnType<typeof useUnsavedChangesGuard>;
}

const texts = {
  reset: {
    alertModalText: 'Are you sure you want to reset the selected team ?',
    cancelText: 'NO',
    confirmText: 'YES',
  },
  unsaved: {
    alertModalText: 'Your squad is not saved, you still want to go back?',
    cancelText: 'NO, STAY',
    confirmText: 'YES, GO BACK',
  },
};

export function SquadAlert({ goBack, onLeave, leaveGuard }: SquadAlertProps) {
  const alert = useSquad((squad) => squad.alert);
  const dispatch = useSquadDispatch();
  if (leaveGuard.isPromptShown) {
    return (
      <AlertModal
        {...texts.unsaved}
        cancelAction={leaveGuard.stay}
        confirmAction={leaveGuard.leave}
      />
    );
  }
  if (!alert) return null;
  return (
    <AlertModal
      key={alert}
      {...texts[alert]}
      onBack={goBack}
      cancelAction={() => dispatch({ type: 'closeAlert' })}
      confirmAction={() => {
        dispatch({ type: 'clear' });
        if (alert === 'unsaved') onLeave();
      }}
    />
  );
}
