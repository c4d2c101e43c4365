/*
 * Lists facts about a match as cards: toss, weather, venue and coaches. One selector gathers the
 * fields from the match and its details, and each card is drawn only if its data is there. The
 * toss is limited to cricket, the weather and coaches to football, while the venue is for any
 * sport.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { CRICKET, FOOTBALL } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';

/**
 * Keyed by the code of the weather report. A missing or different code gets the clouds below.
 */
const weather: Record<string, number> = {
  mist: require('../../../imagesv2/match/weather_mist.svg'),
  fog: require('../../../imagesv2/match/weather_fog.svg'),
  haze: require('../../../imagesv2/match/weather_haze.svg'),
};
const clouds: number = require('../../../imagesv2/match/weather_cloud.svg');

export function MatchSummaryCards({ matchId }: { matchId: Id }) {
  // The selector builds a new object on each run, so shallowEqual is needed to avoid a render
  // after every store change. Coaches and report are compared by reference.
  const { sportId, team1Id, team2Id, toss, venue, coaches, report } = useSelector(
    ({ leaguesReducer }: RootState) => {
      // An unknown match becomes an empty object. Its sportId is then NaN, which equals neither
      // sport, so no card appears.
      const { matchDetails, ...match } = leaguesReducer.matchData[matchId] ?? {};
      return {
        sportId: Number(match.sportId),
        team1Id: match.team1Id ?? '',
        team2Id: match.team2Id ?? '',
        toss: matchDetails?.toss,
        venue: matchDetails?.venue,
        coaches: matchDetails?.coaches,
        report: matchDetails?.weather_report,
      };
    },
    shallowEqual,
  );
  // The venue comes either as plain text or as an object with a name.
  const ground = typeof venue === 'object' ? venue.name : venue;
  // A missing report leaves both values undefined. The weather card needs at least one nonzero
  // number: 17 degrees with wind 0 shows it, while 0 and 0, or two missing values, hide it.
  const { temp } = report?.temperature ?? {};
  const { speed } = report?.wind ?? {};

  // The conditions are turned into booleans because React Native refuses an empty string or a 0
  // drawn outside a text element. The coaches take one line each, the first team on top, and an
  // unknown name leaves its line blank.
  return (
    <Scroll contentContainerStyle={styles.page}>
      {sportId === CRICKET && !!toss && (
        <Card title="Toss" picture={require('../../../imagesv2/match/toss_winner.svg')}>
          {toss}
        </Card>
      )}
      {sportId === FOOTBALL && !!(Number(temp) || Number(speed)) && (
        <Card title="Weather" picture={weather[report?.code ?? ''] ?? clouds}>
          {report?.type}
          {'  '}
          <TextView smallBold>Temp:</TextView> {temp}
          {'  '}
          <TextView smallBold>Wind:</TextView> {speed}
        </Card>
      )}
      {!!ground && (
        <Card title="Venue" picture={require('../../../imagesv2/match/weather_venue.svg')}>
          {ground}
        </Card>
      )}
      {sportId === FOOTBALL && !!coaches && (
        <Card title="Coaches" picture={require('../../../imagesv2/match/coaches.svg')}>
          {`${coaches[team1Id]?.name ?? ''}\n${coaches[team2Id]?.name ?? ''}`}
        </Card>
      )}
    </Scroll>
  );
}

interface CardProps {
  title: string;
  /**
   * The asset number that require returns for a bundled image.
   */
  picture: number;
  /**
   * Drawn inside a text element, so pass strings or nested text, as the weather card does for its
   * bold labels.
   */
  children: ReactNode;
}

const Card = ({ title, picture, children }: CardProps) => (
  <View style={styles.card}>
    <Image source={picture} style={styles.picture} />
    <View style={styles.texts}>
      <TextView smallBold lineHeight={20}>
        {title}
      </TextView>
      <TextView light lineHeight={20}>
        {children}
      </TextView>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
  },
  picture: { width: 40, height: 40 },
  texts: { flex: 1 },
});
