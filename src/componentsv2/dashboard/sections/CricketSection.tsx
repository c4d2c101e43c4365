import { memo, useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { isPlaystoreBuild } from '../../../core/config';
import type { ProfileStats } from '../../../core/records/profileStats';
import type { SeriesRank } from '../../../core/records/user';
import type { RootState } from '../../../core/store';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { arrowIcons } from '../../../ui/theme/icons';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';
import { SportMatchCarousel, type OfferTooltip } from '../matches/SportMatchCarousel';
import { PulsingBackgroundImage } from '../offers/PulsingBackgroundImage';
import { SeasonBanner } from '../season/SeasonBanner';
import { WithdrawProgressCard } from '../withdraw/WithdrawProgressCard';
import { ReservedSpace } from './ReservedSpace';
import { CardSkeleton } from './SectionSkeleton';
import { SectionTitle } from './SectionTitle';
import type { SportSectionProps } from './SportSection';

interface CricketSectionProps extends SportSectionProps {
  profileStats: ProfileStats;
  myseriesRank: SeriesRank | '';
  zvtEnabled: boolean;
  /** True until `zvtEnabled` is loaded. */
  isSeasonLoading: boolean;
  offerTooltip?: OfferTooltip;
}

export const CricketSection = memo(function CricketSection(props: CricketSectionProps) {
  const { matches = [], isTour, profileStats, myseriesRank, ...more } = props;
  const { zvtEnabled, isSeasonLoading, ...row } = more;
  const { navigation, userId } = row;
  const { popular, listed } = useMemo(() => {
    const popularMatches = matches.filter(({ is_ipl }) => is_ipl);
    const others = matches.filter(({ is_ipl }) => !is_ipl);
    return isTour
      ? { popular: [], listed: [...popularMatches, ...others] }
      : { popular: popularMatches, listed: others };
  }, [matches, isTour]);
  if (matches.length === 0) return null;

  return (
    <>
      {popular.length > 0 && (
        <View>
          <PulsingBackgroundImage />
          <SectionTitle title="Popular Matches" sport="cricket">
            {!!myseriesRank && !!myseriesRank.points && (
              <Pressable
                accessibilityRole="button"
                hitSlop={6}
                onPress={() => navigation.navigate('Leaderboard')}
                style={styles.rank}
              >
                <TextView extraSmallBold>Weekly Rank : {myseriesRank.rank ?? '-'}</TextView>
                <Icon name={arrowIcons.arrowRight} width={16} height={16} />
              </Pressable>
            )}
          </SectionTitle>
          <SportMatchCarousel
            matches={popular}
            matchesLength={popular.length}
            sportType="cricket"
            is_popular_matches
            {...row}
          />
        </View>
      )}
      <ReservedSpace
        name="season"
        isLoading={isSeasonLoading}
        skeleton={<CardSkeleton />}
        isDimmed={isTour}
      >
        {zvtEnabled && (
          <SeasonBanner profileStats={profileStats} navigation={navigation} userId={userId} />
        )}
      </ReservedSpace>
      {isPlaystoreBuild && !isTour && <FirstWithdrawal />}
      {listed.length > 0 && (
        <>
          <SectionTitle title="Fantasy Cricket" sport="cricket" isDimmed={isTour} />
          {isTour && (
            <TalkBubbleTooltip
              text="👇 Select a match here"
              placement="bottom"
              width={170}
              arrow={styles.arrow}
              style={styles.hint}
            />
          )}
          <SportMatchCarousel
            matches={listed}
            matchesLength={listed.length}
            sportType="cricket"
            {...row}
          />
        </>
      )}
    </>
  );
});

function FirstWithdrawal() {
  const userData = useSelector((state: RootState) => state.userReducer.userData);
  return <WithdrawProgressCard userData={userData} />;
}

const styles = StyleSheet.create({
  rank: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: 16,
    backgroundColor: '#148F17',
  },
  hint: { height: 56, marginLeft: 18 },
  arrow: { right: 75 },
});
