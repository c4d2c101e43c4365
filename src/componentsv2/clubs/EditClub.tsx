import { useEffect, useEffectEvent, useState } from 'react';

import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { Screen } from '../../ui/layout/Screen';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { palette } from '../../ui/theme/palette';
import { ClubForm } from './form/ClubForm';

export function EditClub(props: SocialScreenProps<Routes['EditClub']>) {
  const { navigation, actions, commonReducer } = props;
  const { clubId, clubName, clubDp, description, permission } = navigation.state.params ?? {};
  const [isChanged, setChanged] = useState(false);
  const guard = useUnsavedChangesGuard(isChanged);
  const start = useEffectEvent(() => void actions.getProfile());
  useEffect(() => start(), []);

  return (
    <Screen
      title="Edit Club"
      bgColor={palette.card}
      onBack={guard.goBack}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getProfile())}
    >
      <ClubForm
        {...props}
        from="editclub"
        club={{ id: clubId, club_name: clubName, dp: clubDp, description, permission }}
        dataChanged={isChanged}
        setChanged={setChanged}
      />
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}
