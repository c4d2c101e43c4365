import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RivalListEntry } from '../../core/records/social';
import { store } from '../../core/store';
import { validationMessage } from '../../core/validationMessage';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { AboveKeyboard } from '../../ui/AboveKeyboard';
import { EmptyState } from '../../ui/EmptyState';
import { FootButton } from '../../ui/FootButton';
import { InputBox } from '../../ui/InputBox';
import { Loader } from '../../ui/Loader';
import { Screen } from '../../ui/Screen';
import { useLastAsked } from '../../ui/useLastAsked';
import { usePending } from '../../ui/usePending';
import { useUntilThere } from '../../ui/useUntilThere';
import { useWanted } from '../../ui/useWanted';
import { chosen, nobody, type Candidate } from './choosing/choices';
import { ChoiceTable } from './choosing/ChoiceTable';

const PAGE = 80;
const [SHORTEST, LONGEST] = [4, 15];

const candidates = (rivals: readonly RivalListEntry[]): Candidate[] =>
  rivals.flatMap(({ user_id: id, team_name: name, profile_photo_small: photo, level, has_club }) =>
    id === undefined ? [] : [{ id, name, photo, level, isDisabled: !!has_club }],
  );

/** Where a captain asks rivals to join the club. Those who are in one already are shown, but stay there. */
export function ClubInvite(props: SocialScreenProps<Routes['ClubInvite']>) {
  const { navigation, actions, socialReducer } = props;
  const { clubId } = navigation.state.params ?? {};
  const [rivals, setRivals] = useState<readonly RivalListEntry[]>();
  const [choices, setChoices] = useState(nobody);
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  const [foundFor, setFoundFor] = useState<string>();
  const [isWrong, setWrong] = useState(false);
  const [isSearching, setSearching] = useState(false);
  const [lastPage, setLastPage] = useState(0);
  /** What was looked for last: its further pages belong below the rows. */
  const latest = useRef('');

  /** What other screens put into the same list of the store does not belong here. */
  const ask = async (searched: string, offset: number): Promise<void> => {
    const held = offset > 0 && (rivals ? [...rivals] : []);
    if (offset === 0) latest.current = searched;
    let count: number | undefined;
    const wish = {
      offset,
      limit: PAGE,
      oldList: held,
      sort: 'sort_by_club_user',
      search: searched,
    };
    await actions.getAllFriendsList(wish, (page) => {
      count = page?.length;
    });
    // A further page of what is not looked for any more would take the place of what is.
    if (count === undefined || (offset > 0 && searched !== latest.current)) return;
    setLastPage(count);
    setFoundFor(searched);
    setRivals(store.getState().socialReducer.allFriendsList);
    // Whoever was ticked on the pages above stays so.
    setChoices(({ ids }) => (offset > 0 ? { ids, isAll: false } : nobody));
  };
  const find = useLastAsked((searched) => ask(searched, 0));
  const areThere = rivals !== undefined && foundFor === term;
  useUntilThere(areThere, () => find(term), rivals !== undefined);

  const search = (typed: string) => {
    setText(typed);
    const isFit = typed.length >= SHORTEST && typed.length <= LONGEST;
    setWrong(!!typed && !isFit);
    if (typed && !isFit) return;
    setTerm(typed);
    setSearching(true);
    void find(typed).finally(() => setSearching(false));
  };

  const rows = candidates(rivals ?? []);
  const [wanted] = useWanted();
  const [isInviting, invite] = usePending(async () => {
    const { club_name: clubname, dp: largeIcon } = socialReducer.clubDetails;
    const invitation = {
      club_id: clubId ?? '',
      user_ids: chosen(choices, rows),
      clubname,
      largeIcon,
    };
    const leave = wanted(() => navigation.leaveFor('ClubDetail', { clubId, notification: false }));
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
            onChange={search}
            showValidationError={isWrong}
            {...validationMessage.searchName}
          />
        </View>
        {!areThere || isSearching ? (
          <Loader description="Finding your Rivals ..." what="Your rivals" />
        ) : (
          <ChoiceTable
            title="Name"
            {...{ rows, choices }}
            onChange={setChoices}
            onRefresh={() => find(term)}
            onEndReached={lastPage === PAGE ? () => ask(latest.current, rivals.length) : undefined}
            empty={
              <EmptyState
                imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
                height={100}
                description={
                  term
                    ? 'No rival with this team name'
                    : 'Make rivals to challenge them in this  league or share from the above button'
                }
              />
            }
          />
        )}
        {areThere && rows.length > 0 && (
          <FootButton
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
