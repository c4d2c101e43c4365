/*
 * Offers what the user can do about a rival: send a request, answer one, or nothing once they are
 * rivals. `getRivalAction` derives this from the profile, plus a local note that a request was
 * just sent. Sending reloads the profile here, while an answer leaves reloading to `onResponse`.
 * Both kinds of call share `body`, which also describes the notification.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import type { ChatPerson } from '../../../api/chat/users';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { RivalProfile } from '../../../core/records/social';
import type { UserData } from '../../../core/records/user';
import { triggerAppRatingPopUp } from '../../../core/triggerAppRatingPopUp';
import { Button } from '../../../ui/Button';
import { useSubmit } from '../../../ui/hooks/usePending';
import { getRivalAction } from './getRivalAction';
import { useFriendGraphqlId } from './useFriendGraphqlId';

interface RivalButtonsProps {
  userId: Id;
  profile: RivalProfile;
  friend: ChatPerson;
  me: UserData;
  /** Called after the user has accepted or rejected a request. */
  onResponse: () => Promise<unknown>;
  actions: Pick<Actions, 'getFriendsProfile' | 'sendFriendRequest' | 'updateFriendStatus'>;
}

export function RivalButtons(props: RivalButtonsProps) {
  const { userId, profile, friend, me, onResponse, actions } = props;
  const friendGraphqlId = useFriendGraphqlId(friend);
  // The profile when the request was sent. It only counts until the server sends the next profile.
  const [requestedProfile, setRequestedProfile] = useState<RivalProfile>();
  // Compares the objects themselves, not their contents. As soon as a new profile object arrives,
  // the note about the sent request no longer matches, and the server's status decides alone.
  const action = getRivalAction(profile, requestedProfile === profile);

  // Written from the receiver's side: `myId` and `myGraphqlId` belong to the rival, and the
  // `friend…` fields describe the signed-in user. Swapping them would open the wrong chat.
  const body = {
    id: userId,
    largeIcon: me.profile_photo_small ?? '',
    // A tap on the notification opens the chat with the signed-in user.
    screenData: {
      myId: userId,
      friendDetailsTeamName: me.team_name,
      friendDetailsFriendId: me.id,
      friendDetailsProfilePicture: me.profile_photo_small ?? '',
      myGraphqlId: friendGraphqlId,
      friendxp: me.xp,
    },
  };
  const [isRequesting, sendRequest] = useSubmit(async () => {
    callAllEvents('add_rival_button');
    triggerAppRatingPopUp();
    const request = { ...body, senderId: JSON.stringify(me.id) };
    // Keeps the profile of this render, so "REQUEST SENT" can show while the reload below is still
    // running. If the request did not succeed, nothing is kept, but the profile is reloaded all
    // the same.
    if (await actions.sendFriendRequest(request)) setRequestedProfile(profile);
    await actions.getFriendsProfile(userId);
  });
  const respond = async (status: 'Accepted' | 'Rejected') => {
    await actions.updateFriendStatus({ ...body, status });
    // Not awaited, so an answer counts as done once the status is updated. If the update throws,
    // this is not reached.
    void onResponse();
  };
  const [isAccepting, accept] = useSubmit(() => respond('Accepted'));
  const [isRejecting, reject] = useSubmit(() => respond('Rejected'));

  // Returning early is only possible below the hooks, since React needs the same hooks in every
  // render.
  if (action === 'none') return null;
  if (action === 'respond') {
    // Either answer blocks both buttons, so that a request can't be accepted and rejected at once.
    // The spinner shows only on the button that was pressed.
    const isBusy = isAccepting || isRejecting;
    return (
      <View style={styles.row}>
        <View style={styles.half}>
          <Button
            quaternary
            style={styles.wide}
            loading={isRejecting}
            label="REJECT"
            fontSize={14}
            onPress={() => !isBusy && reject()}
          />
        </View>
        <View style={styles.half}>
          <Button
            primary
            style={styles.wide}
            loading={isAccepting}
            label="ACCEPT REQUEST"
            fontSize={14}
            onPress={() => !isBusy && accept()}
          />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.row}>
      {action === 'requested' ? (
        <Button quaternary disabled label="REQUEST SENT" fontSize={14} />
      ) : (
        <Button
          primary
          loading={isRequesting}
          label="+ ADD RIVAL"
          fontSize={14}
          onPress={sendRequest}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  half: { flex: 1 },
  // Makes room for long labels on narrow phones.
  wide: { paddingHorizontal: 8 },
});
