import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import type { Actions } from '../../../api';
import type { RivalListEntry } from '../../../core/records/social';
import { validationMessage } from '../../../core/validationMessage';
import type { Navigation } from '../../../shell/NavigationService';
import { AboveKeyboard } from '../../../ui/AboveKeyboard';
import { InputBox } from '../../../ui/InputBox';
import { List } from '../../../ui/List';
import { TryAgain } from '../../../ui/TryAgain';
import { FoundPlayer } from './FoundPlayer';
import { ColumnTitles, Nobody, ShareAndEarn } from './SearchParts';
import { SEARCH_FAILED, useTeamNameSearch } from './useTeamNameSearch';

interface TeamNameSearchProps {
  found: readonly RivalListEntry[];
  actions: Pick<Actions, 'searchFriends' | 'emptySearchFriends'>;
  navigation: Pick<Navigation, 'navigate'>;
}

/** The pages of the tabs put the keyboard away when they have been turned. */
const TURN = 350;

/** Looks among all players. */
export function TeamNameSearch({ found, actions, navigation }: TeamNameSearchProps) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), TURN);
    return () => clearTimeout(timer);
  }, []);

  const { text, onChangeText, isInvalid, isSearching, hasFailed, reload } =
    useTeamNameSearch(actions);

  const nobody = () => {
    if (isSearching || isInvalid || !text) return undefined;
    if (!hasFailed) {
      return (
        <Nobody text="No user with this team name">
          <ShareAndEarn navigation={navigation} />
        </Nobody>
      );
    }
    return (
      <Nobody text={SEARCH_FAILED}>
        <TryAgain onPress={() => void reload()} />
      </Nobody>
    );
  };
  return (
    <AboveKeyboard>
      <View style={styles.search}>
        <InputBox
          type="team_name"
          name="searchName"
          label="Enter team name to find your rival"
          returnKeyType="search"
          inputRef={field}
          value={text}
          onChange={onChangeText}
          apiCheck={isSearching}
          showValidationError={isInvalid}
          {...validationMessage.searchName}
        />
      </View>
      {found.length > 0 && <ColumnTitles titles={['Name', 'Level']} />}
      <List
        data={found}
        keyExtractor={({ id }, at) => String(id ?? at)}
        renderItem={({ item: player, index }) => (
          <FoundPlayer
            player={player}
            name={nameOf(player)}
            isShaded={index % 2 === 0}
            navigation={navigation}
          />
        )}
        empty={nobody()}
      />
    </AboveKeyboard>
  );
}

const nameOf = (player: { name?: string; team_name?: string }) => player.name || player.team_name;

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
});
