import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { isClearedByAadhaar } from '../../../../core/money/paidPlay';
import type { League } from '../../../../core/records/league';
import type { LeagueOffer } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { TalkBubbleTooltip } from '../../../../ui/tour/TalkBubbleTooltip';
import { ContestBanner } from './ContestBanner';
import { CreateOrJoinFooter } from './CreateOrJoinFooter';
import { LeagueCategoryHeader } from './LeagueCategoryHeader';
import { LeagueListItem } from './LeagueListItem';
import { LeagueRows, type LeagueRow } from './LeagueRows';
import { refreshTab, type LeagueTab } from './leagueTab';
import { sectionHeadings } from './sectionHeadings';
import { buildSuperstarPage } from './superstarSections';
import { useJoinHint } from './useJoinHint';

interface SuperstarLeaguesTabProps {
  tab: LeagueTab;
  leagueOffer?: LeagueOffer;
}

const getBloggerTitle = ([first]: readonly League[]): string =>
  first?.winning_amount_splitup?.blogger_league_description ?? '';

export const SuperstarLeaguesTab = memo(function SuperstarLeaguesTab(
  props: SuperstarLeaguesTabProps,
) {
  const { tab, leagueOffer } = props;
  const { matchId, userId } = tab;
  const leagues = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[matchId]?.pyramid,
  );
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const isRestricted = useSelector(
    ({ userReducer }: RootState) => !isClearedByAadhaar(userReducer),
  );
  const { isHinted, hideHint } = useJoinHint(matchId);

  const rows = useMemo(
    () =>
      buildSuperstarPage(leagues ?? [], { isRestricted, isTour }).flatMap(
        (part, position): LeagueRow[] => {
          if (part === 'banner') {
            const banner = <ContestBanner fromLeague userId={userId} />;
            return [{ key: `banner ${position}`, type: 'banner', content: banner }];
          }
          const { name, leagues: sectionLeagues } = part;
          const { title = getBloggerTitle(sectionLeagues), ...heading } = sectionHeadings[name];
          return [
            {
              key: name,
              type: 'header',
              content: <LeagueCategoryHeader {...heading} {...{ title, userId, matchId }} />,
            },
            ...sectionLeagues.map((league, index): LeagueRow => ({
              key: `${name} ${league.id}`,
              type: 'card',
              content: (
                <>
                  <LeagueListItem
                    {...{ league, tab }}
                    leagueOffer={name === 'elastic' ? leagueOffer : undefined}
                  />
                  {isHinted && name === 'welcome' && index === 0 && <JoinHint />}
                </>
              ),
            })),
          ];
        },
      ),
    [leagues, isRestricted, isTour, isHinted, tab, leagueOffer, userId, matchId],
  );
  return (
    // A touch outside of the hint hides it. Returning false leaves the touch to the list, which
    // could not be scrolled otherwise.
    <View
      onStartShouldSetResponder={() => {
        if (isHinted) hideHint();
        return false;
      }}
      style={styles.page}
    >
      <LeagueRows
        rows={rows}
        onRefresh={() => refreshTab(tab, 'pyramid')}
        footer={isTour ? <></> : <CreateOrJoinFooter requiresProfile {...tab} />}
        hasAadhaarCard={isRestricted}
      />
    </View>
  );
});

const JoinHint = () => (
  <View onStartShouldSetResponder={() => true} style={styles.hint}>
    <TalkBubbleTooltip
      text="Tap here to join the league"
      placement="bottom"
      width={160}
      arrow={{ right: 20 }}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  hint: { position: 'absolute', right: 0, bottom: '100%' },
});
