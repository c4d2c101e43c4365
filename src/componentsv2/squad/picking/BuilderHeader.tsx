import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PointsSystemSheet } from '../../../ui/game/PointsSystemSheet';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Body, Header, Left, Right } from '../../../ui/layout/Header';
import { icons } from '../../../ui/theme/icons';
import { getAllPicks } from '../rules/picks';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';
import { PickSquadHeader, type PickSquadHeaderProps } from './PickSquadHeader';

interface BuilderHeaderProps extends PickSquadHeaderProps {
  eventType?: string;
  goBack: () => void;
}

export function BuilderHeader({ eventType, goBack, ...match }: BuilderHeaderProps) {
  const [showsPoints, setShowsPoints] = useState(false);
  const isPreview = useSquad((squad) => squad.isPreview && !squad.captainState);
  const captainState = useSquad((squad) => squad.captainState);
  const hasPicks = useSquad(({ picks }) => getAllPicks(picks).length > 0);
  const sport = useSquad(({ rules }) => rules.sport);
  const dispatch = useSquadDispatch();

  return (
    <Header>
      <Left customStyle={styles.side}>
        {isPreview ? (
          <IconButton
            accessibilityLabel="Close"
            onPress={() => dispatch({ type: 'setPreview', isPreview: false })}
            {...buttonSize}
          >
            <Icon name={icons.close} width={20} height={20} />
          </IconButton>
        ) : (
          <IconButton accessibilityLabel="Back" onPress={goBack} {...buttonSize}>
            <Icon name={icons.back} width={22} height={22} />
          </IconButton>
        )}
      </Left>
      <Body>
        <PickSquadHeader {...match} />
      </Body>
      <Right customStyle={[styles.side, styles.right]}>
        {!captainState && hasPicks && (
          <IconButton
            accessibilityLabel="Reset the squad"
            onPress={() => dispatch({ type: 'confirmReset' })}
            {...buttonSize}
          >
            <Icon name={icons.deleteIcon} width={22} height={22} />
          </IconButton>
        )}
        {!captainState && (
          <IconButton
            accessibilityLabel="Points system"
            onPress={() => setShowsPoints(true)}
            {...buttonSize}
          >
            <Icon name={icons.points} width={22} height={22} />
          </IconButton>
        )}
      </Right>
      <PointsSystemSheet
        {...{ sport, eventType }}
        isOpen={showsPoints}
        onClose={() => setShowsPoints(false)}
      />
    </Header>
  );
}

const buttonSize = { width: 44, height: 44 };

const styles = StyleSheet.create({
  // Equal widths keep the names in the centre when the delete button appears.
  side: { width: 88, height: 50, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
});
