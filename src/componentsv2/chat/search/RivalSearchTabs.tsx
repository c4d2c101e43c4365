import { useEffect, useState } from 'react';

import { device } from '../../../platform/device';
import type { SocialScreenProps } from '../../../shell/wrappers';
import { Screen } from '../../../ui/layout/Screen';
import { Tabs } from '../../../ui/layout/Tabs';
import { Loader } from '../../../ui/Loader';
import { InContactsTab } from './InContactsTab';
import { InviteContactsTab } from './InviteContactsTab';
import { TeamNameSearch } from './TeamNameSearch';
import { useContactCheck } from './useContactCheck';

type RivalSearchTabsProps = Pick<SocialScreenProps, 'actions' | 'socialReducer' | 'userReducer'> & {
  navigation: Pick<SocialScreenProps['navigation'], 'navigate'>;
};

/** In ms. If the contacts take longer, the search by name opens. */
const TIMEOUT = 5000;

export function RivalSearchTabs(props: RivalSearchTabsProps) {
  const { actions, navigation, socialReducer, userReducer } = props;
  const { contactList, contactPermission: isAllowed, searchFriendsList: found } = socialReducer;
  const {
    contactExistingUsers: usersInContacts = [],
    contactNotExistingUsers: otherContacts = [],
  } = socialReducer;
  const [selectedTab, setSelectedTab] = useState<string>();
  const check = useContactCheck(actions, contactList);

  const { emptySearchFriends } = actions;
  useEffect(() => {
    emptySearchFriends();
  }, [emptySearchFriends]);

  // If the user grants the contacts permission later, the selected tab stays.
  const [hasChecked, setChecked] = useState(false);
  if (!hasChecked && check.step !== 'checking') setChecked(true);
  const hasContacts = usersInContacts.length > 0 || otherContacts.length > 0;
  const isWaiting = !selectedTab && !hasContacts && !hasChecked;
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setSelectedTab('GlobalSearch'), TIMEOUT);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  if (isWaiting) {
    return (
      <Screen title="Search for Rivals">
        <Loader description="Loading Contact" />
      </Screen>
    );
  }

  const nameSearch = <TeamNameSearch {...{ found, actions, navigation }} />;
  if (device.os === 'ios') return <Screen title="Search for Rivals">{nameSearch}</Screen>;

  const getDefaultTab = () => {
    if (usersInContacts.length > 0) return 'InZorvani';
    return otherContacts.length > 0 || check.step !== 'failed' ? 'NotInZorvani' : 'GlobalSearch';
  };
  const page = { check, isAllowed, actions };
  return (
    <Screen title="Search for Rivals">
      <Tabs
        selected={selectedTab ?? getDefaultTab()}
        onSelect={setSelectedTab}
        tabs={[
          { key: 'GlobalSearch', title: 'With Team Name', content: nameSearch },
          {
            key: 'InZorvani',
            title: 'In Contacts',
            content: <InContactsTab {...page} contacts={usersInContacts} navigation={navigation} />,
          },
          {
            key: 'NotInZorvani',
            title: 'Invite Contacts',
            content: (
              <InviteContactsTab
                {...page}
                contacts={otherContacts}
                teamName={userReducer.userData.team_name}
              />
            ),
          },
        ]}
      />
    </Screen>
  );
}
