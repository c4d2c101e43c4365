import { Image, type ImageSource } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../../api';
import { isPlaystoreBuild } from '../../../../core/config';
import { hasAgeAndState } from '../../../../core/money/paidPlay';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { store } from '../../../../core/store';
import type { Navigation } from '../../../../shell/NavigationService';
import { TextView } from '../../../../ui/TextView';
import type { ShowPickSquad } from '../gates/joinGates';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';

interface CreateOrJoinFooterProps {
  navigation: Pick<Navigation, 'navigate'>;
  actions: Pick<Actions, 'mySquadsByMatchId'>;
  matchId: Id;
  matchStatus?: MatchStatus;
  showPickSquadModal?: ShowPickSquad;
  /** Asks for age and state first if they are missing. */
  requiresProfile?: boolean;
  hidesQuestion?: boolean;
}

/** At the end of each list of leagues: creates a league, or joins one by its code. */
export function CreateOrJoinFooter(props: CreateOrJoinFooterProps) {
  const { navigation, actions, matchId, matchStatus, showPickSquadModal } = props;
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);

  const afterProfileCheck = (action: () => void) => () => {
    const hasProfile = isPlaystoreBuild || hasAgeAndState(store.getState().userReducer);
    if (props.requiresProfile && !hasProfile) navigation.navigate('QuickCheck');
    else action();
  };
  const create = afterProfileCheck(() => {
    void whenSquadsLoaded((squads) => {
      if (squads > 0) navigation.navigate('PrivateLeagueName', { matchId });
      else showPickSquadModal?.();
    });
  });
  const joinByCode = afterProfileCheck(() =>
    navigation.navigate('JoinLeagueByCode', { matchId, matchStatus }),
  );

  return (
    <>
      {!props.hidesQuestion && (
        <TextView extraSmallLight align="center" mt={20} mb={12}>
          Didn't like the above leagues? 🤔
        </TextView>
      )}
      <View style={styles.doors}>
        <CreateOrJoinTiles create={create} joinByCode={joinByCode} />
      </View>
    </>
  );
}

export const CreateOrJoinTiles = (props: { create: () => void; joinByCode: () => void }) => (
  <>
    <ActionTile
      label={'Create\na league'}
      source={require('../../../../imagesv2/createleague/private_league.svg')}
      onPress={props.create}
    />
    <ActionTile
      label={'Join\nby code'}
      source={require('../../../../imagesv2/createleague/join_league.svg')}
      onPress={props.joinByCode}
    />
  </>
);

interface ActionTileProps {
  label: string;
  source: ImageSource;
  /** Also makes the tile as wide as the page. */
  icon?: ImageSource;
  onPress: () => void;
}

export const ActionTile = ({ label, source, icon, onPress }: ActionTileProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label.replace('\n', ' ')}
    onPress={onPress}
    style={({ pressed }) => [styles.door, icon && styles.wide, pressed && styles.pressed]}
  >
    <Image source={source} contentPosition="bottom" style={StyleSheet.absoluteFill} />
    <TextView smallBold lineHeight={17}>
      {label}
    </TextView>
    {icon && <Image source={icon} style={styles.icon} />}
  </Pressable>
);

const styles = StyleSheet.create({
  doors: { flexDirection: 'row', justifyContent: 'space-between' },
  door: {
    width: '48.8%',
    height: 75,
    padding: 12,
    overflow: 'hidden',
    borderRadius: 12,
  },
  wide: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  icon: { width: 40, height: 40 },
  pressed: { opacity: 0.7 },
});
