import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hasBegun } from '../../../../core/matches/matchPhase';
import { sameId, type Id } from '../../../../core/records/id';
import type { MatchData } from '../../../../core/records/match';
import type { RootState } from '../../../../core/store';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { Body, Header, Left, Right } from '../../../../ui/layout/Header';
import { icons } from '../../../../ui/theme/icons';
import { Tooltip } from '../../../../ui/tour/Tooltip';
import type { LeaguesParams } from '../../leaguesRoute';
import { useMatchRecord } from '../opening/matchRecord';
import { HeaderButtons, type HeaderButtonsProps } from './HeaderButtons';
import { LiveMatchHeader } from './LiveMatchHeader';
import { UpcomingMatchHeader } from './UpcomingMatchHeader';

interface LeaguesHeaderProps extends Omit<HeaderButtonsProps, 'match'> {
  matchId: Id;
  params: Partial<LeaguesParams>;
  isTossShown: boolean;
  onClose: () => void;
}

/** Shows the match with its score, and a button that depends on the selected tab. */
export function LeaguesHeader(props: LeaguesHeaderProps) {
  const { matchId, params, isTossShown, onClose, ...buttons } = props;
  const match = useMatchRecord(matchId, params);
  const isTouring = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  return (
    <Header style={styles.header}>
      <Left customStyle={styles.side}>
        <IconButton accessibilityLabel="Close" width={44} height={44} onPress={onClose}>
          <Icon name={icons.close} width={25} height={25} />
        </IconButton>
      </Left>
      <Body>
        {match.matchStatus === 'upcoming' && (
          <UpcomingMatchHeader matchData={match}>
            {isTossShown && !isTouring && <TossHint match={match} toss={params.toss_details} />}
          </UpcomingMatchHeader>
        )}
        {hasBegun(match.matchStatus) && <LiveMatchHeader matchData={match} />}
      </Body>
      <Right customStyle={styles.side}>
        <HeaderButtons {...buttons} match={match} />
      </Right>
    </Header>
  );
}

const tossTexts: Record<string, string> = {
  Batting: 'Opted to BAT',
  Fielding: 'Opted to FIELD',
};

interface TossHintProps {
  match: MatchData;
  toss?: MatchData['toss_details'];
}

/** Shown only if the first team has won the toss. */
function TossHint({ match, toss }: TossHintProps) {
  const { team, decision = '' } = toss ?? match.matchDetails?.tossDetails ?? {};
  const text = tossTexts[decision];
  if (!text || !sameId(team, match.team1Id)) return null;
  return (
    <View style={styles.hint}>
      <Tooltip text={text} placement="top" top={8} left={8} width={116} arrow={{ left: 9 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Tooltips overlap the content below the header.
  header: { zIndex: 2, paddingHorizontal: 4, flexWrap: 'nowrap' },
  side: { width: 'auto', height: 50, flexDirection: 'row', alignItems: 'center' },
  hint: { position: 'absolute', top: '100%', left: 0 },
});
