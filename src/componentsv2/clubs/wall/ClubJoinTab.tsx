import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import type { Club } from '../../../core/records/social';
import type { SocialState } from '../../../core/store/socialReducer';
import { hasWhiteSpace } from '../../../core/validation/textChecks';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { InputBox } from '../../../ui/forms/InputBox';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useLatestSearch } from '../../../ui/hooks/useLatestSearch';
import { useLoad } from '../../../ui/hooks/useLoad';
import { AboveKeyboard } from '../../../ui/layout/AboveKeyboard';
import { Loader } from '../../../ui/Loader';
import { ClubWall } from './ClubWall';
import { ClubWallTile } from './ClubWallTile';

interface ClubJoinTabProps {
  socialReducer: Pick<SocialState, 'clubList' | 'searchedClub'>;
  actions: Pick<Actions, 'getAllClubs' | 'searchedClub'>;
  navigation: Pick<Navigation, 'navigate'>;
  setTab: () => void;
  /** The index of the selected tab: 0 for this one. */
  tabChanged: number;
}

export function ClubJoinTab(props: ClubJoinTabProps) {
  const { socialReducer, actions, navigation, setTab, tabChanged } = props;
  const { clubList, searchedClub } = socialReducer;
  const [text, setText] = useState('');
  const [isInvalid, setInvalid] = useState(false);
  // Clears the search when the user opens the form.
  if (tabChanged !== 0 && text) setText('');

  useLoad(() => actions.getAllClubs());
  const { navigate } = navigation;
  const open = useCallback((club: Club) => navigate('ClubDetail', { clubId: club.id }), [navigate]);

  const [hasFailed, setFailed] = useState(false);
  const searchClubs = useLatestSearch(actions.searchedClub, (isLoaded) => setFailed(!isLoaded));
  useEnsureLoaded(!hasFailed, () => searchClubs(), true);
  const search = (value: string, _name: string, hasError: boolean) => {
    setText(value);
    setInvalid(!!value && hasError);
    if (value && !hasError) void searchClubs(value);
  };

  if (clubList && clubList.length === 0) {
    return (
      <EmptyState
        imageUrl={require('../../../imagesv2/standings/no_rivals.svg')}
        width={120}
        height={120}
        description=" There are no clubs."
      >
        <Button primary sm width={200} borderRadius={4} label="CREATE CLUB" onPress={setTab} />
      </EmptyState>
    );
  }
  return (
    <AboveKeyboard>
      <View style={styles.search}>
        <InputBox
          label="Enter club name"
          value={text}
          onChange={search}
          mb={16}
          dontAllowSpace
          validationType="validateNonSpecialCharacters"
          returnKeyType="search"
          showValidationError={isInvalid && !!text}
          validationError={
            hasWhiteSpace(text)
              ? 'Blank space are not allowed'
              : 'special characters are not allowed'
          }
          emptyError="Blank space are not allowed"
        />
      </View>
      {text ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.found}>
          {/* The store still contains the results of the last search. */}
          {hasFailed ? (
            <Loader contentName="The clubs" />
          ) : (
            searchedClub.map((club) => (
              <View key={club.id} style={styles.third}>
                <ClubWallTile club={club} onPress={open} />
              </View>
            ))
          )}
        </ScrollView>
      ) : clubList ? (
        <ClubWall clubs={clubList} onPress={open} />
      ) : (
        <Loader description="Loading clubs" contentName="The clubs" />
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  search: { paddingTop: 16, paddingHorizontal: 16 },
  found: { flexDirection: 'row', flexWrap: 'wrap' },
  third: { width: '33.33%', alignItems: 'center' },
});
