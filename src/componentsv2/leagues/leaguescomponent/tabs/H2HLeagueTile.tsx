import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { formatIndianCurrency } from '../../../../core/format/currency';
import type { RootState } from '../../../../core/store';
import { UserPhoto } from '../../../../ui/game/UserPhoto';
import { Adjustable } from '../card/LeagueBadges';
import { isClosedTo, isDimmedFor } from '../gates/closedLeagues';
import { LeagueTile, type TileProps } from './LeagueTile';

/** A league for two to six squads. */
export const H2HLeagueTile = memo(function H2HLeagueTile({ league, tab }: TileProps) {
  const {
    total_count: count = 0,
    max_limit: slots,
    squads = [],
    winning_amount: prize = 0,
  } = league;
  const isClosed = useSelector(({ userReducer }: RootState) => isClosedTo(league, userReducer));
  const isDimmed = useSelector(({ userReducer }: RootState) => isDimmedFor(league, userReducer));
  return (
    <LeagueTile
      {...{ league, tab, isDimmed }}
      hidesPressedStyle={isClosed}
      width="48%"
      prize={prize === 'unlimited' ? 'Big' : formatIndianCurrency(prize, true)}
      filled={`${count}/${slots}`}
      badge={<Adjustable adjustable={league.winning_amount_splitup?.winnings_adjustable} />}
    >
      <View style={styles.faces}>
        {squads.slice(0, 3).map((squad, index) => (
          <UserPhoto
            key={squad.id ?? index}
            src={squad.profile_photo_small}
            style={[styles.face, { right: index * 13 }]}
          />
        ))}
      </View>
    </LeagueTile>
  );
});

const styles = StyleSheet.create({
  faces: { width: 51, height: 25 },
  face: {
    position: 'absolute',
    width: 25,
    height: 25,
    borderWidth: 1,
    borderRadius: 12.5,
    borderColor: '#fff',
  },
});
