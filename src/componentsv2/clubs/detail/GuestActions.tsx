import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { addUserToClub } from '../../../api/chat/clubRooms';
import type { Decision } from '../../../api/clubs';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Club } from '../../../core/records/social';
import { Button } from '../../../ui/Button';
import { useSubmit } from '../../../ui/hooks/usePending';
import { getJoinLabel, type Viewer } from './viewer';

interface GuestProps {
  club: Club & { id: Id };
  user: { id: Id; photo?: string; chatUserId: string };
  actions: Pick<Actions, 'requestToJoinClub' | 'userAcceptOrRejectRequest'>;
  reload: () => void;
}

export function InvitationBar({ club, user, actions, reload }: GuestProps) {
  const decide = async (decision: Decision) => {
    const isSaved = await actions.userAcceptOrRejectRequest(decision, user.id, club.id);
    if (isSaved && decision === 'approved') {
      // Without this, the user could not open the club's chat.
      const member = { chatUserId: user.chatUserId, userId: user.id, clubId: club.id };
      addUserToClub(member).catch(() => {});
    }
    reload();
  };
  const [isAccepting, accept] = useSubmit(() => decide('approved'));
  const [isRejecting, reject] = useSubmit(() => decide('rejected'));
  const isBusy = isAccepting || isRejecting;
  return (
    <View style={styles.bar}>
      <Button
        quaternary
        enablethrottle
        width="40%"
        style={styles.narrow}
        loading={isRejecting}
        label="REJECT"
        fontSize={14}
        onPress={() => !isBusy && reject()}
      />
      <Button
        primary
        enablethrottle
        width="50%"
        style={styles.narrow}
        loading={isAccepting}
        label="ACCEPT REQUEST"
        fontSize={14}
        onPress={() => !isBusy && accept()}
      />
    </View>
  );
}

interface JoinButtonProps extends GuestProps {
  viewer: Viewer;
  /** True while it is unknown whether the user has requested to join, or was invited. */
  isLoading: boolean;
  onPress: () => void;
}

export function JoinButton(props: JoinButtonProps) {
  const { club, user, viewer, isLoading, actions, reload, onPress } = props;
  const [isJoining, join] = useSubmit(async () => {
    onPress();
    callAllEvents('join_club', user.id);
    const needsApproval = !!club.permission;
    const isSaved = await actions.requestToJoinClub(club.id, user.id, user.photo, needsApproval);
    if (isSaved && !needsApproval) {
      const member = { chatUserId: user.chatUserId, userId: user.id, clubId: club.id };
      addUserToClub(member).catch(() => {});
    }
    // Also after a failure, since only the response may be lost.
    reload();
  });
  return (
    <View style={styles.bar}>
      <Button
        primary
        enablethrottle
        width={200}
        style={styles.narrow}
        disabled={viewer.isPending || viewer.isFull}
        loading={isJoining || isLoading}
        label={getJoinLabel(viewer, club)}
        fontSize={14}
        textTransform="uppercase"
        onPress={join}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
    paddingTop: 4,
    paddingBottom: 16,
    paddingHorizontal: 16,
  },
  narrow: { paddingHorizontal: 8 },
});
