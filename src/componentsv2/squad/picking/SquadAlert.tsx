import { AlertModal } from '../../../ui/AlertModal';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';

/** Asks before picks are lost. */
export function SquadAlert({ onLeave }: { onLeave: () => void }) {
  const alert = useSquad((squad) => squad.alert);
  const dispatch = useSquadDispatch();
  if (!alert) return null;

  const cancelAction = () => dispatch({ type: 'closeAlert' });
  const clear = () => dispatch({ type: 'clear' });

  return alert === 'reset' ? (
    <AlertModal
      key="reset"
      alertModalText="Are you sure you want to reset the selected team ?"
      cancelText="NO"
      confirmText="YES"
      cancelAction={cancelAction}
      confirmAction={clear}
    />
  ) : (
    <AlertModal
      key="unsaved"
      alertModalText="Your squad is not saved, you still want to go back?"
      cancelText="NO, STAY"
      confirmText="YES, GO BACK"
      cancelAction={cancelAction}
      confirmAction={() => {
        clear();
        onLeave();
      }}
    />
  );
}
