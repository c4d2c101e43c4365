import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { MatchData } from '../../../../core/records/match';
import type { RootState } from '../../../../core/store';
import { offerIcons } from '../../../../imagesv2/leagues/offerIcons';
import { ChatIndicator } from '../../../../ui/game/ChatIndicator';
import { PointsSystemSheet } from '../../../../ui/game/PointsSystemSheet';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { icons } from '../../../../ui/theme/icons';
import { getOwnOffers } from '../offers/getOwnOffers';

export interface HeaderButtonsProps {
  match: MatchData;
  tabPhase: string;
  showOffers: () => void;
  showGuidelines: () => void;
  showAcademy: () => void;
  showWallet: () => void;
}

const size = { width: 44, height: 44 };

export function HeaderButtons(props: HeaderButtonsProps) {
  const { match, tabPhase, showOffers } = props;
  const { matchId } = match;
  const offers = useSelector(({ leaguesReducer }: RootState) => {
    const { promocodeForLeague: codes, leaguesByMatchId } = leaguesReducer;
    return getOwnOffers(codes, leaguesByMatchId[matchId ?? ''], matchId).length;
  });
  return (
    <>
      {match.matchStatus === 'upcoming' && tabPhase === 'leagues' && (
        <IconButton
          accessibilityLabel={offers > 0 ? `Offers, ${offers} for you` : 'Offers'}
          onPress={showOffers}
          {...size}
        >
          <Icon name={offerIcons.rewardIcon} width={24} height={24} />
          {offers > 0 && <ChatIndicator unreadChats={offers} customStyles={styles.count} />}
        </IconButton>
      )}
      <TabButton {...props} />
    </>
  );
}

function TabButton(props: HeaderButtonsProps) {
  const { match, tabPhase, showGuidelines, showAcademy, showWallet } = props;
  const isTouring = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  if (tabPhase === 'lobby') {
    return (
      <IconButton accessibilityLabel="Community guidelines" onPress={showGuidelines} {...size}>
        <Icon name={icons.infoIcon} width={24} height={24} />
      </IconButton>
    );
  }
  if (tabPhase === 'academy') {
    return (
      <IconButton accessibilityLabel="Links you shared" onPress={showAcademy} {...size}>
        <Icon name={icons.linkHistory} width={24} height={24} />
      </IconButton>
    );
  }
  if (match.matchStatus === 'ongoing') return <PointsButton match={match} />;
  if (isTouring) return <View style={size} />;
  return (
    <IconButton accessibilityLabel="Wallet" onPress={showWallet} {...size}>
      <Icon name={icons.wallet} width={24} height={24} />
    </IconButton>
  );
}

const sports = ['cricket', 'football'] as const;

function PointsButton({ match }: { match: MatchData }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <IconButton accessibilityLabel="Points system" onPress={() => setOpen(true)} {...size}>
        <Image
          source={require('../../../../imagesv2/header/pointsystem.svg')}
          style={styles.points}
        />
      </IconButton>
      <PointsSystemSheet
        sport={sports[Number(match.sportId) - 1] ?? 'kabaddi'}
        eventType={match.event_type}
        isOpen={isOpen}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  count: {
    position: 'absolute',
    top: 2,
    right: 2,
    minWidth: 18,
    height: 18,
    borderRadius: 9,
  },
  points: { width: 25, height: 25 },
});
