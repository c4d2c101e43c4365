import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FocusEvents } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { useLoad } from '../../ui/hooks/useLoad';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { Screen } from '../../ui/layout/Screen';
import { Tabs } from '../../ui/layout/Tabs';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { palette } from '../../ui/theme/palette';
import { ClubForm } from './form/ClubForm';
import { ClubJoinTab } from './wall/ClubJoinTab';

export function Clubs(props: SocialScreenProps) {
  const { navigation, actions, socialReducer, commonReducer } = props;
  const [tab, setTab] = useState('join');
  const [isChanged, setChanged] = useState(false);
  const guard = useUnsavedChangesGuard(isChanged);
  // Only users without a club can create one, and this may have changed.
  useLoad(() => actions.userClub());

  return (
    <Screen
      title="Clubs"
      onBack={guard.goBack}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck()}
    >
      <FocusEvents onWillFocus={() => setTab('join')} />
      <Tabs
        selected={tab}
        onSelect={setTab}
        tabs={[
          {
            key: 'join',
            title: 'Join',
            content: (
              <View style={styles.ground}>
                <ClubJoinTab
                  {...{ socialReducer, actions, navigation }}
                  setTab={() => setTab('create')}
                  tabChanged={tab === 'join' ? 0 : 1}
                />
              </View>
            ),
          },
          {
            key: 'create',
            title: 'Create',
            content: (
              <View style={styles.ground}>
                <ClubForm {...props} from="createclub" setChanged={setChanged} />
              </View>
            ),
          },
        ]}
      />
      {guard.isPromptShown && (
        <AlertModal
          alertModalText="Are you sure you want to leave?"
          cancelText="No"
          cancelAction={guard.stay}
          confirmText="Yes"
          confirmAction={guard.leave}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: palette.card } });
