import { useContext } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { CRICKET } from '../../../core/matches/sports';
import { vsArrowIcons } from '../../../imagesv2/squad/vsArrowIcons';
import { NavigationContext } from '../../../shell/NavigationService';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { BackButton } from '../../../ui/layout/BackButton';
import { Body, Header, Left, Right } from '../../../ui/layout/Header';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { icons, miscIcons } from '../../../ui/theme/icons';
import { getPickSquadParams } from '../rules/pickSquadParams';
import type { Ground } from './grounds';
import type { GroundViewProps } from './groundViewProps';
import type { GroundMatch } from './useGroundMatch';

interface GroundHeaderProps extends GroundViewProps {
  ground: Ground;
  groundMatch: GroundMatch;
  total?: number;
}

const shortenSquadName = (name = '') => name.replace('Squad ', 'S');

/** In cricket, the name can be a number: "3" becomes "S3", too. */
const formatSquadTitle = (name: string, { sportId }: Ground) =>
  sportId === CRICKET && Number(name) ? `S${name}` : shortenSquadName(name);

export function GroundHeader(props: GroundHeaderProps) {
  const { ground, groundMatch, userData, total = 0, squadName, showVsLogo } = props;
  const { isUpcoming } = groundMatch;
  const navigation = useContext(NavigationContext);
  // Equal widths keep the name in the centre.
  const sideStyle = [styles.side, { width: showVsLogo ? 50 : 76 }];

  return (
    <Header>
      <Left customStyle={sideStyle}>
        <BackButton onPress={navigation?.goBack} />
      </Left>
      <Body customStyle={styles.middle}>
        {userData ? (
          <>
            <TextView h3 truncate accessibilityRole="header">
              {userData.user_profile_name}
            </TextView>
            {!isUpcoming && (
              <TextView extraSmallLight truncate style={tabular}>
                {`${shortenSquadName(userData.team_name)}: ${total}pts`}
              </TextView>
            )}
          </>
        ) : (
          <Icon name={miscIcons.ZVLogo} width={20} height={23} />
        )}
      </Body>
      <Right customStyle={[sideStyle, styles.right]}>
        {showVsLogo ? (
          <IconButton
            width={50}
            height={50}
            accessibilityLabel="Compare squads"
            onPress={navigation?.goBack}
          >
            <Icon name={vsArrowIcons.vsLogo} width={32} height={24} />
          </IconButton>
        ) : (
          !!squadName && <SquadTitle {...props}>{formatSquadTitle(squadName, ground)}</SquadTitle>
        )}
      </Right>
    </Header>
  );
}

/** Until the match starts, a tap opens the squad for editing. */
function SquadTitle(props: GroundHeaderProps & { children: string }) {
  const { groundMatch, squadList, type, children } = props;
  const { matchId, match, isUpcoming } = groundMatch;
  const navigation = useContext(NavigationContext);
  const title = <TextView h3>{children}</TextView>;
  if (!isUpcoming) return <View style={styles.title}>{title}</View>;

  const edit = () => {
    if (!squadList) return;
    const { sportId } = match ?? {};
    navigation?.navigate(
      'PickSquad',
      getPickSquadParams(squadList, { matchId, sportId, isEdit: true, type }),
    );
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Edit ${children}`}
      onPress={edit}
      style={({ pressed }) => [styles.title, pressed && styles.pressed]}
    >
      <Icon name={icons.edit} width={20} height={20} />
      {title}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  side: { height: 50, justifyContent: 'center' },
  middle: { alignItems: 'center' },
  right: { alignItems: 'flex-end' },
  title: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
  pressed: { opacity: 0.6 },
});
