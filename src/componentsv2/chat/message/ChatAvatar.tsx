import { Pressable } from 'react-native';

import { Avatar } from '../../../ui/Avatar';
import { levelColor } from '../../../ui/theme/levelColors';

interface ChatAvatarProps {
  teamName?: string | null;
  profilePicture?: string | null;
  /** The level, not XP. */
  xp?: number | null;
  /** Shows a larger avatar with the level. */
  isLobby: boolean;
  onPress: () => void;
}

export const ChatAvatar = ({ teamName, profilePicture, xp, isLobby, onPress }: ChatAvatarProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`Profile of ${teamName ?? ''}`}
    hitSlop={7}
    onPress={onPress}
    style={isLobby && { marginBottom: 6 }}
  >
    <Avatar
      sm={!isLobby}
      md={isLobby}
      matchLobby={isLobby}
      src={profilePicture}
      userLevel={isLobby ? xp : undefined}
      fillColor={isLobby ? levelColor(xp) : undefined}
    />
  </Pressable>
);
