import { useEffect, useState } from 'react';

import type { SocialScreenProps } from '../../../shell/wrappers';
import { device } from '../../../platform/device';
import { Loader } from '../../../ui/Loader';
import { Screen } from '../../../ui/Screen';
import { Tabs } from '../../../ui/Tabs';
import { InContactsTab } from './InContactsTab';
import { InviteContactsTab } from './InviteContactsTab';
import { TeamNameSearch } from './TeamNameSearch';
import { useContactCheck } from './useContactCheck';

type RivalSearchTabsProps = Pick<SocialScreenProps, 'actions' | 'socialReducer' | 'userReducer'> & {
  navigation: Pick<SocialScreenProps['navigation'], 'navigate'>;
};

/** For so long the contacts are waited for; then the search by name opens. */
const PATIENCE = 5000;

/** Three ways to a rival: by team name, among the phone's contacts who play, and by inviting others. */
export function RivalSearchTabs(props: RivalSearchTabsProps) {
  const { actions, navigation, socialReducer, userReducer } = props;
  const { contactList, contactPermission: isAllowed, searchFriendsList: found } = socialReducer;
  const { contactExistingUsers: players = [], contactNotExistingUsers: others = [] } =
    socialReducer;
  const [chosen, choose] = useState<string>();
  const check = useContactCheck(actions, contactList);

  const { emptySearchFriends } = actions;
  useEffect(() => {
    emptySearchFriends();
  }, [emptySearchFriends]);

  // Who lets the app read his contacts later on stays where he is.
  const [hasChecked, setChecked] = useState(false);
  if (!hasChecked && check.step !== 'checking') setChecked(true);
  const isKnown = players.length > 0 || others.length > 0;
  const isAwaited = !chosen && !isKnown && !hasChecked;
  useEffect(() => {
    if (!isAwaited) return;
    const timer = setTimeout(() => choose('GlobalSearch'), PATIENCE);
    return () => clearTimeout(timer);
  }, [isAwaited]);
  if (isAwaited) {
    return (
      <Screen title="Search for Rivals">
        <Loader description="Loading Contact" />
      </Screen>
    );
  }

  const byName = <TeamNameSearch {...{ found, actions, navigation }} />;
  if (device.os === 'ios') return <Screen title="Search for Rivals">{byName}</Screen>;

  /** Where the user finds most, until he has chosen himself. */
  const suggested = () => {
    if (players.length > 0) return 'InZorvani';
    return others.length > 0 || check.step !== 'failed' ? 'NotInZorvani' : 'GlobalSearch';
  };
  const page = { check, isAllowed, actions };
  return (
    <Screen title="Search for Rivals">
      <Tabs
        selected={chosen ?? suggested()}
        onSelect={choose}
        tabs={[
          { key: 'GlobalSearch', title: 'With Team Name', content: byName },
          {
            key: 'InZorvani',
            title: 'In Contacts',
            content: <InContactsTab {...page} contacts={players} navigation={navigation} />,
          },
          {
            key: 'NotInZorvani',
            title: 'Invite Contacts',
            content: (
              <InviteContactsTab
                {...page}
                contacts={others}
                teamName={userReducer.userData.team_name}
              />
            ),
          },
        ]}
      />
    </Screen>
  );
}
