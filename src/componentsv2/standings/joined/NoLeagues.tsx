import { StyleSheet, View } from 'react-native';

import { isPlaystoreBuild } from '../../../core/config';
import { hasAgeAndState } from '../../../core/money/paidPlay';
import { store } from '../../../core/store';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { palette } from '../../../ui/theme/palette';
import { useWhenSquadsLoaded } from '../../leagues/leaguescomponent/gates/useWhenSquadsLoaded';
import type { JoinedLeaguesProps } from '../../leagues/leaguescomponent/scenes/sceneProps';

type NoLeaguesProps = Pick<
  JoinedLeaguesProps,
  'matchId' | 'matchStatus' | 'navigation' | 'actions' | 'onTabChange' | 'showPickSquadModal'
>;

export function NoLeagues(props: NoLeaguesProps) {
  const { matchId, matchStatus, navigation, onTabChange, showPickSquadModal } = props;
  const isOpen = matchStatus === 'upcoming';
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, props.actions);
  const create = () => {
    if (!isPlaystoreBuild && !hasAgeAndState(store.getState().userReducer)) {
      navigation.navigate('QuickCheck');
      return;
    }
    void whenSquadsLoaded((squads) => {
      if (squads > 0) navigation.navigate('PrivateLeagueName', { matchId });
      else showPickSquadModal();
    });
  };
  return (
    <EmptyState
      imageUrl={require('../../../imagesv2/standings/Joined_league.svg')}
      width={200}
      height={144}
      description={
        isOpen
          ? "You haven't joined in any leagues yet, \n go ahead and Join or create one."
          : "You haven't joined in any leagues."
      }
    >
      {isOpen && (
        <View style={styles.buttons}>
          <Button
            secondary
            sm
            style={styles.button}
            label="Create League"
            textTransform="uppercase"
            onPress={create}
          />
          <Button
            primary
            sm
            style={styles.button}
            label="Join League"
            textTransform="uppercase"
            onPress={() => onTabChange('leagues')}
          />
        </View>
      )}
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  // As wide as the page, so that the labels stay on one line.
  buttons: { width: palette.windowWidth - 32, flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
