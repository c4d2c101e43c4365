import { memo } from 'react';

import { profileParams } from '../../../core/profileParams';
import type { ContactUser, RivalListEntry } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { LevelBadge } from '../../../ui/game/LevelBadge';
import { UserRow } from '../../../ui/game/UserRow';

export type UserRecord = RivalListEntry & ContactUser;

interface FoundUserProps {
  user: UserRecord;
  name?: string;
  detail?: string;
  isShaded: boolean;
  navigation: Pick<Navigation, 'navigate'>;
}

export const FoundUser = memo(function FoundUser(props: FoundUserProps) {
  const { user, name, detail, isShaded, navigation } = props;
  const { id: friendId, team_name, profile_picture, level: xp } = user;
  const profilePicture = user.profile_photo_small;

  const open = () => {
    const friend = { teamName: team_name || user.name, friendId, profilePicture, xp };
    navigation.navigate('OtherUserProfile', profileParams(friendId, friend));
  };
  return (
    <UserRow
      md
      name={name}
      detail={detail}
      picture={profile_picture || profilePicture}
      isShaded={isShaded}
      onPress={open}
    >
      <LevelBadge level={xp} />
    </UserRow>
  );
});
