/*
 * Lists the user's own shared links for one match, with the sum of what they earned in the header.
 * `useLoad` runs `load` for the match id, and its `articles` drive both the total and the list.
 * While they are undefined, the header shows a skeleton and the page a loader. An empty list is a
 * proper answer: it gives a total of 0 and an invitation to share a first link.
 */
import { StyleSheet, View } from 'react-native';

import { getOwnArticles } from '../../api/academy';
import { orZero } from '../../core/lists';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { CoinAmount } from '../../ui/game/CoinAmount';
import { useLoad } from '../../ui/hooks/useLoad';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { SkeletonBlock } from '../../ui/SkeletonBlock';
import { TextView } from '../../ui/TextView';
import { ArticlePreviewCard } from './academy/ArticlePreviewCard';
import { ShareAnalysisBanner } from './academy/ShareAnalysisBanner';

/** The links that the user has shared for a match, with their review status. */
export function YourAcademy(props: LeagueScreenProps<Routes['YourAcademy']>) {
  const { navigation, actions, commonReducer } = props;
  const { params } = navigation.state;
  // May be undefined when the screen is opened without match data; it is still passed on to the
  // request.
  const matchId = params?.matchData?.matchId;

  const load = async () => {
    const own = await getOwnArticles(matchId);
    // Higher ids come first, so ids 1, 3 and 2 are shown as 3, 2, 1. A failed request gives
    // undefined, which must stay undefined: an empty list here would tell the user that nothing
    // was shared.
    return own?.sort((one, other) => orZero(other.id) - orZero(one.id));
  };
  const { data: articles, refetch } = useLoad(load, { deps: [matchId] });

  // Links without earnings count as 0, so 50, none and 5 give 55. The result is undefined until
  // the list is there, which keeps "loading" apart from a real total of 0.
  const total = articles?.reduce((sum, { earnings }) => sum + (earnings ?? 0), 0);

  return (
    <Screen
      title="Your Academy"
      belowTitle={
        <View style={styles.total}>
          <TextView extraSmall opacity={0.8}>
            Total Earnings
          </TextView>
          {total === undefined ? (
            <SkeletonBlock width={72} height={14} />
          ) : (
            <CoinAmount amount={total} coinSize={20} isGreen unit="Glimmo" />
          )}
        </View>
      }
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={params?.serverRefresh ?? (() => void actions.onServiceMaintanenceCheck())}
    >
      {!articles ? (
        <Loader description="Loading your academy" contentName="Your links" />
      ) : (
        <Scroll onRefresh={refetch} contentContainerStyle={styles.list}>
          {articles.map((material) => (
            <ArticlePreviewCard
              key={material.id}
              from="myacademy"
              radius={8}
              {...{ material, navigation }}
            />
          ))}
          {articles.length === 0 && (
            <>
              <EmptyState
                imageUrl={require('../../imagesv2/rewards/no-articles.svg')}
                width={174}
                height={174}
                description="You haven't shared any links yet"
              />
              <ShareAnalysisBanner
                action={() => navigation.navigate('CreateArticle', { ...params })}
              />
            </>
          )}
        </Scroll>
      )}
    </Screen>
  );
}

/**
 * `flexGrow` lets the content fill the page even when the list is short or empty.
 */
const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2 },
  list: { flexGrow: 1, gap: 8, padding: 16 },
});
