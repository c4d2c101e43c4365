import { StyleSheet, View } from 'react-native';

import { validationMessage } from '../../core/validation/validationMessage';
import type { SocialScreenProps } from '../../shell/wrappers';
import { InputBox } from '../../ui/forms/InputBox';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { List } from '../../ui/layout/List';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { FoundUser } from './search/FoundUser';
import { ColumnTitles, ShareAndEarn } from './search/SearchParts';
import { SEARCH_FAILED, useTeamNameSearch } from './search/useTeamNameSearch';

/** Searches by team name only. Notifications link to this screen. */
export function OldAddFriends({ actions, navigation, socialReducer }: SocialScreenProps) {
  const { text, onChangeText, isInvalid, isSearching, hasFailed } = useTeamNameSearch(actions);
  const hasSearched = text !== '' && !isInvalid;
  const users = hasSearched && !hasFailed ? socialReducer.searchFriendsList : [];
  const emptyText = hasFailed ? SEARCH_FAILED : 'No users found with this team name.';
  const footerText = users.length > 0 ? "Didn't find who you are looking for?" : emptyText;

  return (
    <Screen title="Search for Rivals">
      <AboveKeyboard>
        <View style={styles.search}>
          <InputBox
            name="searchName"
            label="Enter team name to find your rival"
            returnKeyType="search"
            showSearchIcon
            value={text}
            onChange={onChangeText}
            showValidationError={isInvalid}
            {...validationMessage.searchName}
          />
        </View>
        {hasSearched && isSearching && <Loader description="Fetching Rivals" />}
        {hasSearched && !isSearching && (
          <List
            data={users}
            keyExtractor={({ id }, index) => String(id ?? index)}
            renderItem={({ item: user, index }) => (
              <FoundUser
                user={user}
                name={user.team_name}
                isShaded={index % 2 === 0}
                navigation={navigation}
              />
            )}
            ListHeaderComponent={
              users.length > 0 ? <ColumnTitles titles={['Name', 'Level']} /> : undefined
            }
            ListFooterComponent={
              <View style={styles.footer}>
                <TextView small align="center">
                  {footerText}
                </TextView>
                <ShareAndEarn navigation={navigation} />
              </View>
            }
          />
        )}
      </AboveKeyboard>
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  footer: { alignItems: 'center', gap: 12, padding: 24 },
});
