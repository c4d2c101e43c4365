import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RivalListEntry } from '../../core/records/social';
import { store } from '../../core/store';
import { validationMessage } from '../../core/validation/validationMessage';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { InputBox } from '../../ui/forms/InputBox';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useIsKeyboardOpen } from '../../ui/hooks/useIsKeyboardOpen';
import { useNameSearch } from '../../ui/hooks/useNameSearch';
import { usePending } from '../../ui/hooks/usePending';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { getChosenIds, noChoices, withMoreRows, type Candidate } from './choosing/choices';
import { ChoiceTable } from './choosing/ChoiceTable';

const PAGE_SIZE = 80;

const toCandidates = (rivals: readonly RivalListEntry[]): Candidate[] =>
  rivals.flatMap(({ id, team_name: name, profile_photo_small: photo, level, has_club }) =>
    id === undefined ? [] : [{ id, name, photo, level, isDisabled: !!has_club }],
  );

interface SearchResult {
  name: string;
  rivals: readonly RivalListEntry[];
  hasMore: boolean;
}

/** Rivals who are already in a club are shown, but cannot be invited. */
export function ClubInvite(props: SocialScreenProps<Routes['ClubInvite']>) {
  const { navigation, actions, socialReducer } = props;
  const { clubId } = navigation.state.params ?? {};
  const isTyping = useIsKeyboardOpen();
  /** Contains all rivals if `name` is empty. */
  const [result, setResult] = useState<SearchResult>();
  const [choices, setChoices] = useState(noChoices);
  /** Further pages of other searches are ignored. */
  const latestName = useRef('');

  const search = async (
    name: string,
    loadedRivals: readonly RivalListEntry[] = [],
  ): Promise<void> => {
    const offset = loadedRivals.length;
    if (offset === 0) latestName.current = name;
    const options = {
      offset,
      limit: PAGE_SIZE,
      // The stored list may contain rows of other screens, so the previous page is passed along.
      oldList: offset > 0 && [...loadedRivals],
      sort: 'sort_by_club_user',
      search: name,
    };
    const isLoaded = await actions.getAllFriendsList(options);
    // A further page of an earlier search must not replace the current result.
    if (!isLoaded || (offset > 0 && name !== latestName.current)) return;
    const { allFriendsList: rivals, ScrollCompleted: hasMore } = store.getState().socialReducer;
    setResult({ name, rivals, hasMore });
    setChoices((choices) => (offset > 0 ? withMoreRows(choices, toCandidates(rivals)) : noChoices));
  };
  const { text, onChangeText, isInvalid, reload } = useNameSearch((name) => search(name));
  const isCurrent = !!result && (isInvalid || result.name === text);
  useEnsureLoaded(isCurrent, reload, !!result);

  const rows = toCandidates(result?.rivals ?? []);
  const [ifFocused] = useIfFocused();
  const [isInviting, invite] = usePending(async () => {
    const { club_name: clubname, dp: largeIcon = '' } = socialReducer.clubDetails;
    const invitation = {
      club_id: clubId ?? '',
      user_ids: getChosenIds(choices, rows),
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
        {!isCurrent ? (
          <Loader description="Finding your Rivals ..." contentName="Your rivals" />
        ) : (
          <ChoiceTable
            title="Name"
            {...{ rows, choices }}
            onChange={setChoices}
            onRefresh={reload}
            onEndReached={result.hasMore ? () => search(result.name, result.rivals) : undefined}
            empty={
              <EmptyState
                imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
                height={100}
                description={
                  result.name
                    ? 'No rival with this team name'
                    : 'Make rivals to challenge them in this  league or share from the above button'
                }
              />
            }
          />
        )}
        {isCurrent && rows.length > 0 && (!isTyping || choices.ids.length > 0) && (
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
