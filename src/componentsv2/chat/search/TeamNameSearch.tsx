import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import type { Actions } from '../../../api';
import type { RivalListEntry } from '../../../core/records/social';
import { validationMessage } from '../../../core/validation/validationMessage';
import type { Navigation } from '../../../shell/NavigationService';
import { InputBox } from '../../../ui/forms/InputBox';
import { AboveKeyboard } from '../../../ui/layout/AboveKeyboard';
import { List } from '../../../ui/layout/List';
import { TryAgain } from '../../../ui/TryAgain';
import { FoundUser } from './FoundUser';
import { ColumnTitles, NoResults, ShareAndEarn } from './SearchParts';
import { SEARCH_FAILED, useTeamNameSearch } from './useTeamNameSearch';

interface TeamNameSearchProps {
  found: readonly RivalListEntry[];
  actions: Pick<Actions, 'searchFriends' | 'emptySearchFriends'>;
  navigation: Pick<Navigation, 'navigate'>;
}

/** In ms. The tabs close the keyboard after their animation, so it can only open then. */
const TAB_ANIMATION_DURATION = 350;

export function TeamNameSearch({ found, actions, navigation }: TeamNameSearchProps) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), TAB_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, []);

  const { text, onChangeText, isInvalid, isSearching, hasFailed, reload } =
    useTeamNameSearch(actions);

  const renderEmpty = () => {
    if (isSearching || isInvalid || !text) return undefined;
    if (!hasFailed) {
      return (
        <NoResults text="No user with this team name">
          <ShareAndEarn navigation={navigation} />
        </NoResults>
      );
    }
    return (
      <NoResults text={SEARCH_FAILED}>
        <TryAgain onPress={() => void reload()} />
      </NoResults>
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
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item: user, index }) => (
          <FoundUser
            user={user}
            name={getName(user)}
            isShaded={index % 2 === 0}
            navigation={navigation}
          />
        )}
        empty={renderEmpty()}
      />
    </AboveKeyboard>
  );
}

const getName = (user: { name?: string; team_name?: string }) => user.name || user.team_name;

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
});
