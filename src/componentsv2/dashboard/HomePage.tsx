import { Image } from 'expo-image';
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';

import { serverTimeFrom } from '../../core/format/time';
import type { AppScreenProps } from '../../shell/wrappers';
import { useEndTourIf } from '../../ui/hooks/useEndTourIf';
import { useHasPainted } from '../../ui/hooks/useHasPainted';
import { useInsets } from '../../ui/hooks/useInsets';
import { useClockAhead } from '../../ui/hooks/useServerNow';
import { Scroll } from '../../ui/layout/Scroll';
import { LoadingText } from '../../ui/LoadingText';
import { TooltipStepHeader } from '../../ui/tour/TooltipStepHeader';
import { DashboardHeader } from './header/DashboardHeader';
import { MyMatchesStrip } from './matches/MyMatchesStrip';
import type { OfferTooltip } from './matches/SportMatchCarousel';
import { CricketSection } from './sections/CricketSection';
import { getRecentMatches } from './sections/getRecentMatches';
import { Offers } from './sections/Offers';
import { ReservedSpace } from './sections/ReservedSpace';
import { orderSpilt } from './sections/sectionOrder';
import { CardSkeleton, OfferSkeleton, SectionSkeleton } from './sections/SectionSkeleton';
import { SectionTitle } from './sections/SectionTitle';
import { SportSection } from './sections/SportSection';
import { FreeGamesGrid } from './stats/FreeGamesGrid';
import { StatsWidgetPicker } from './stats/StatsWidgetPicker';

interface HomePageProps extends Omit<AppScreenProps, 'commonReducer' | 'theme'> {
  offerTooltip?: OfferTooltip;
  videoBannerPaused: boolean;
  onRefresh: () => void;
}

/** Returns two different numbers from 1 to 5, for `StatsWidgetPicker`. */
function pickRandomWidgets(): number[] {
  const numbers = [1, 2, 3, 4, 5];
  const pickOne = () => numbers.splice(Math.floor(Math.random() * numbers.length), 1);
  return [...pickOne(), ...pickOne()];
}

/** If the server sends no order. */
const defaultOrder = ['cricket', 'football', 'kabaddi', 'games'];

const LIGHT_HEIGHT = 240;

const slideIn = {
  animationName: { from: { transform: [{ translateY: -100 }] } },
  animationDuration: 300,
  animationTimingFunction: 'ease-out',
} as const;

export function HomePage(props: HomePageProps) {
  const { userReducer, matchReducer, socialReducer, actions, navigation } = props;
  const { userData, images, games, tooltipCoachMarkStatus: isTour } = userReducer;
  const { upcomingMatches, getLiveMatches, profileStats } = matchReducer;
  const { rivalLeaderboardList } = socialReducer;
  const userId = userData.id;
  const [randomArray] = useState(pickRandomWidgets);
  const isReducedMotion = useReducedMotion();
  const { top } = useInsets();
  const scrolled = useSharedValue(0);
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: Math.max(1 - scrolled.value / LIGHT_HEIGHT, 0),
  }));

  const clockAhead = useClockAhead();
  const liveMatches = useMemo(
    () => getRecentMatches(getLiveMatches.matches, serverTimeFrom(clockAhead)),
    [getLiveMatches, clockAhead],
  );
  const { cricket, football, kabaddi } = upcomingMatches.matches ?? {};
  const upcoming = [cricket, football, kabaddi].flatMap((matches) => matches ?? []);
  const hasNothingToJoin = !!upcomingMatches.matches && upcoming.length === 0;
  const hasJoined =
    userData.league_joined ||
    [...upcoming, ...(getLiveMatches.matches ?? [])].some((match) => match.leagues_joined);
  useEndTourIf(hasNothingToJoin || hasJoined);
  const nextMatch = useMemo(() => cricket?.find(({ is_ipl }) => !is_ipl), [cricket]);
  const hasOrder = !!upcomingMatches.order?.length;
  const order = upcomingMatches.matches
    ? orderSpilt(hasOrder ? upcomingMatches.order : defaultOrder)
    : [];
  const hasPainted = useHasPainted();
  const areOffersLoading = !userReducer.offersLoaded;

  // New users have no matches yet.
  const areOwnMatchesLoading =
    !isTour && (!getLiveMatches.matches || (liveMatches.length > 0 && areOffersLoading));

  const shared = { isTour, userId, actions, navigation };
  const sections: Partial<Record<string, () => ReactNode>> = {
    cricket: () => (
      <CricketSection
        key="cricket"
        matches={cricket}
        profileStats={profileStats}
        myseriesRank={userReducer.myseriesRank}
        zvtEnabled={userReducer.zvtEnabled}
        isSeasonLoading={areOffersLoading}
        // Only one tooltip at a time.
        offerTooltip={isTour ? undefined : props.offerTooltip}
        {...shared}
      />
    ),
    football: () => <SportSection key="football" sport="football" matches={football} {...shared} />,
    kabaddi: () => <SportSection key="kabaddi" sport="kabaddi" matches={kabaddi} {...shared} />,
    stats1: () => widget(0),
    stats2: () => widget(1),
  };
  const widget = (position: 0 | 1) => (
    <ReservedSpace
      key={`widget ${position}`}
      name={`widget${position}`}
      isLoading={!profileStats.team_name || Array.isArray(rivalLeaderboardList)}
      skeleton={<CardSkeleton />}
      isDimmed={isTour}
    >
      <StatsWidgetPicker
        randomArray={randomArray}
        position={position}
        rivalLeaderboardList={rivalLeaderboardList}
        profileStats={profileStats}
        navigation={navigation}
        userId={userId}
      />
    </ReservedSpace>
  );
  const freeGames = (
    <ReservedSpace
      name="games"
      isLoading={areOffersLoading}
      skeleton={<SectionSkeleton />}
      isDimmed={isTour}
    >
      {games.length > 0 && (
        <>
          <SectionTitle title="Free to Play" />
          <FreeGamesGrid games={games} navigation={navigation} />
        </>
      )}
    </ReservedSpace>
  );
  const areGamesLast = order[2] === 'games' || (order.length > 0 && !hasOrder);

  return (
    <>
      <Animated.View
        // Also covers the status bar.
        style={[styles.light, { top: -top }, liveMatches.length > 0 && styles.taller, fadeStyle]}
      >
        <Image
          source={require('../../imagesv2/dashboard/stadium_light.svg')}
          contentFit="fill"
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      {isTour && (
        <Animated.View style={[styles.steps, !isReducedMotion && slideIn]}>
          <TooltipStepHeader currentIndex={1} />
        </Animated.View>
      )}
      <Scroll
        onRefresh={props.onRefresh}
        onScroll={({ nativeEvent }) => scrolled.set(nativeEvent.contentOffset.y)}
        // With more than 16 ms, Android drops the last event of a quick swipe.
        scrollEventThrottle={16}
        contentContainerStyle={styles.page}
      >
        <DashboardHeader
          profileStats={profileStats}
          userData={userData}
          isTour={isTour}
          navigation={navigation}
        />
        <ReservedSpace
          name="myMatches"
          isLoading={areOwnMatchesLoading}
          skeleton={<SectionSkeleton />}
        >
          {liveMatches.length > 0 && (
            <>
              <SectionTitle title="My Matches" />
              <MyMatchesStrip
                liveMatch={getLiveMatches.matches?.length}
                limitedMatches={liveMatches}
                actions={actions}
                navigation={navigation}
              />
            </>
          )}
        </ReservedSpace>
        {isTour ? (
          <View style={styles.dimmed} />
        ) : (
          <ReservedSpace name="offers" isLoading={areOffersLoading} skeleton={<OfferSkeleton />}>
            <Offers
              images={images}
              nextMatch={nextMatch}
              userId={userId}
              videoBannerPaused={props.videoBannerPaused}
            />
          </ReservedSpace>
        )}
        {order[0] === 'games' && freeGames}
        {order.slice(0, hasPainted ? undefined : 1).map((section) => sections[section]?.())}
        {order.length === 0 && (
          <>
            <LoadingText contentName="The matches" light align="center" mt={16} />
            <SectionSkeleton />
            <SectionSkeleton />
          </>
        )}
        {hasPainted && areGamesLast && freeGames}
      </Scroll>
    </>
  );
}

const styles = StyleSheet.create({
  steps: { zIndex: 1 },
  page: { flexGrow: 1, paddingBottom: 24 },
  light: { position: 'absolute', left: 0, right: 0, height: LIGHT_HEIGHT },
  taller: { height: 360 },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(27, 34, 51, 0.9)' },
});
