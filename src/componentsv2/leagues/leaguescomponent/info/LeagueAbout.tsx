import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../../api';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { Navigation } from '../../../../shell/NavigationService';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { TextView } from '../../../../ui/TextView';
import { icons } from '../../../../ui/theme/icons';
import { palette } from '../../../../ui/theme/palette';
import { DisabledLeagueCard } from '../card/DisabledLeagueCard';
import { getPromoCodeApplicableOnSheet } from '../promo/matchPromocode';
import { LeagueCardRival } from '../rival/LeagueCardRival';
import { LeagueInfoBadges } from './LeagueInfoBadges';
import { getLeagueNameAndPicture } from './leagueKind';
import { leaguePictures } from './leaguePictures';

interface LeagueAboutProps {
  league: League;
  matchStatus?: MatchStatus;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'getParam'>;
  /** Promo codes for the leagues of this match. */
  codes?: readonly PromoCodeEntry[];
  /** True on the screen for joining by code. */
  onCodeCard?: boolean;
  /** Opens the intro about elastic leagues. */
  showIntro?: () => void;
}

export function LeagueAbout({ onCodeCard = false, showIntro, ...about }: LeagueAboutProps) {
  const kind = getLeagueNameAndPicture(about.league, onCodeCard);
  const size = onCodeCard ? 30 : 40;
  const isElastic = kind?.name === 'Elastic League';
  return (
    <>
      {kind && (
        <View style={styles.heading}>
          <Image
            source={leaguePictures[kind.picture]}
            style={{ width: size, height: size, borderRadius: 8 }}
          />
          <View style={styles.texts}>
            <TextView h3 accessibilityRole="header">
              {kind.name}
            </TextView>
            {isElastic && (
              <TextView extraSmallLight>
                Winnings will keep increasing with more slots filled
              </TextView>
            )}
          </View>
          {isElastic && (
            <IconButton accessibilityLabel="Info" onPress={showIntro} style={styles.info}>
              <Icon name={icons.help} width={20} height={20} fillColor={palette.help} />
              <TextView smallBold style={styles.yellow}>
                Info
              </TextView>
            </IconButton>
          )}
        </View>
      )}
      <View style={onCodeCard && styles.untouchable}>
        <Card {...about} onCodeCard={onCodeCard} />
      </View>
      <LeagueInfoBadges league={about.league} isNarrow={onCodeCard} />
    </>
  );
}

/** The card of the lists, without a button to join. */
function Card({ codes, onCodeCard, ...card }: LeagueAboutProps) {
  const { league } = card;
  const promoCodeApplicable = getPromoCodeApplicableOnSheet(league, codes);
  const isMadeByUser = league.league_type === 'winner_takes_all' && !!league.user_id;
  if (onCodeCard && isMadeByUser) return <LeagueCardRival {...card} disabled />;
  return <DisabledLeagueCard {...card} promoCodeApplicable={promoCodeApplicable} />;
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  info: { flexDirection: 'row', alignItems: 'center', gap: 4, minWidth: 44, height: 44 },
  yellow: { color: palette.help },
  untouchable: { pointerEvents: 'none' },
});
