import { useEffect, useEffectEvent, useState } from 'react';

import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { AlertModal } from '../../ui/AlertModal';
import { Screen } from '../../ui/Screen';
import { palette } from '../../ui/palette';
import { ClubForm } from './form/ClubForm';

/** Where a captain changes the club. */
export function EditClub(props: SocialScreenProps<Routes['EditClub']>) {
  const { navigation, actions, commonReducer } = props;
  const { clubId, clubName, clubDp, description, permission } = navigation.state.params ?? {};
  const [isChanged, setChanged] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const start = useEffectEvent(() => void actions.getProfile());
  useEffect(() => start(), []);

  return (
    <Screen
      title="Edit Club"
      bgColor={palette.card}
      onBack={() => (isChanged ? setLeaving(true) : navigation.goBack())}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getProfile())}
    >
      <ClubForm
        {...props}
        from="editclub"
        club={{ id: clubId, club_name: clubName, dp: clubDp, description, permission }}
        dataChanged={isChanged}
        fieldChanged={() => setChanged(true)}
      />
      {isLeaving && (
        <AlertModal
          alertModalText="Your changes are not saved, you still want to go back?"
          cancelText="No"
          cancelAction={() => setLeaving(false)}
          confirmText="Yes, go back"
          confirmAction={() => {
            setLeaving(false);
            navigation.goBack();
          }}
        />
      )}
    </Screen>
  );
}
