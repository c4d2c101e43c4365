import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RivalListEntry } from '../../core/records/social';
import { store } from '../../core/store';
import { validationMessage } from '../../core/validationMessage';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { AboveKeyboard } from '../../ui/AboveKeyboard';
import { EmptyState } from '../../ui/EmptyState';
import { FooterButton } from '../../ui/FooterButton';
import { InputBox } from '../../ui/InputBox';
import { Loader } from '../../ui/Loader';
import { Screen } from '../../ui/Screen';
import { useEnsureLoaded } from '../../ui/useEnsureLoaded';
import { useIfFocused } from '../../ui/useIfFocused';
import { useIsKeyboardOpen } from '../../ui/useIsKeyboardOpen';
import { useNameSearch } from '../../ui/useNameSearch';
import { usePending } from '../../ui/usePending';
import { chosen, nobody, withMoreRows, type Candidate } from './choosing/choices';
import { ChoiceTable } from './choosing/ChoiceTable';

const PAGE = 80;

const candidates = (rivals: readonly RivalListEntry[]): Candidate[] =>
  rivals.flatMap(({ id, team_name: name, profile_photo_small: photo, level, has_club }) =>
    id === undefined ? [] : [{ id, name, photo, level, isDisabled: !!has_club }],
  );

interface Found {
  name: string;
  rivals: readonly RivalListEntry[];
  hasMore: boolean;
}

/** Where a captain asks rivals to join the club. Those who are in one already are shown, but stay there. */
export function ClubInvite(props: SocialScreenProps<Routes['ClubInvite']>) {
  const { navigation, actions, socialReducer } = props;
  const { clubId } = navigation.state.params ?? {};
  const isTyping = useIsKeyboardOpen();
  /** The rivals with a name, or all of them. */
  const [found, setFound] = useState<Found>();
  const [choices, setChoices] = useState(nobody);
  /** What was looked for last: its further pages belong below the rows. */
  const latest = useRef('');

  const ask = async (name: string, held: readonly RivalListEntry[] = []): Promise<void> => {
    const offset = held.length;
    if (offset === 0) latest.current = name;
    const wish = {
      offset,
      limit: PAGE,
      // What other screens put into the same list of the store does not belong here.
      oldList: offset > 0 && [...held],
      sort: 'sort_by_club_user',
      search: name,
    };
    const hasCome = await actions.getAllFriendsList(wish);
    // A further page of what is not looked for any more would take the place of what is.
    if (!hasCome || (offset > 0 && name !== latest.current)) return;
    const { allFriendsList: rivals, ScrollCompleted: hasMore } = store.getState().socialReducer;
    setFound({ name, rivals, hasMore });
    setChoices((choices) => (offset > 0 ? withMoreRows(choices, candidates(rivals)) : nobody));
  };
  const { text, onChangeText, isInvalid, reload } = useNameSearch((name) => ask(name));
  const isThere = !!found && (isInvalid || found.name === text);
  useEnsureLoaded(isThere, reload, !!found);

  const rows = candidates(found?.rivals ?? []);
  const [ifFocused] = useIfFocused();
  const [isInviting, invite] = usePending(async () => {
    const { club_name: clubname, dp: largeIcon = '' } = socialReducer.clubDetails;
    const invitation = {
      club_id: clubId ?? '',
      user_ids: chosen(choices, rows),
      clubname,
      largeIcon,
    };
    const leave = ifFocused(() =>
      navigation.leaveFor('ClubDetail', { clubId, notification: false }),
    );
    if (await actions.clubInvite(invitation)) leave();
  });

  return (
    <Screen title="Invite to Club">
      <AboveKeyboard>
        <View style={styles.search}>
          <InputBox
            label="Enter team name to find your rival"
            returnKeyType="search"
            value={text}
            onChange={onChangeText}
            showValidationError={isInvalid}
            {...validationMessage.searchName}
          />
        </View>
        {!isThere ? (
          <Loader description="Finding your Rivals ..." contentName="Your rivals" />
        ) : (
          <ChoiceTable
            title="Name"
            {...{ rows, choices }}
            onChange={setChoices}
            onRefresh={reload}
            onEndReached={found.hasMore ? () => ask(found.name, found.rivals) : undefined}
            empty={
              <EmptyState
                imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
                height={100}
                description={
                  found.name
                    ? 'No rival with this team name'
                    : 'Make rivals to challenge them in this  league or share from the above button'
                }
              />
            }
          />
        )}
        {isThere && rows.length > 0 && (!isTyping || choices.ids.length > 0) && (
          <FooterButton
            label="SEND INVITE"
            disabled={choices.ids.length === 0}
            loading={isInviting}
            onPress={invite}
          />
        )}
      </AboveKeyboard>
    </Screen>
  );
}

const styles = StyleSheet.create({ search: { paddingVertical: 12, paddingHorizontal: 16 } });
