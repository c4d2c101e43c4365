/*
 * Puts the sharing page on a screen of its own, with a background picture and a button that leads
 * to the explanation. The hook supplies a background and a scroll handler that belong together:
 * the screen draws the first and the page reports its scrolling to the second, so neither should
 * be used alone.
 */
import { Pressable, StyleSheet } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Icon } from '../../ui/Icon';
import { Screen } from '../../ui/layout/Screen';
import { TextView } from '../../ui/TextView';
import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { ShareEarnPage } from './share/ShareEarnPage';
import { useScrollingBackground } from './useScrollingBackground';

export function ShareEarnPerqs({ navigation, actions, userReducer }: LeagueScreenProps) {
  // Records the event before navigating to the explanation, with the user's id.
  const explain = () => {
    callAllEvents('glimmo_how_to_get', userReducer.userData.id);
    navigation.navigate('PerqsHow');
  };
  const { background, onScroll } = useScrollingBackground(
    require('../../imagesv2/rewards/refer-ground.svg'),
  );

  return (
    <Screen
      title="Refer & Earn"
      background={background}
      right={
        <Pressable accessibilityRole="button" onPress={explain} style={styles.how}>
          <Icon name={icons.help} width={20} height={20} fillColor={palette.help} />
          <TextView extraSmallBold fontSize={10} style={{ color: palette.help }}>
            How
          </TextView>
        </Pressable>
      }
    >
      <ShareEarnPage {...{ navigation, actions }} onScroll={onScroll} />
    </Screen>
  );
}

/**
 * The button measures 52 by 44 points around an icon of 20, which gives a comfortable area to tap.
 */
const styles = StyleSheet.create({
  how: { width: 52, height: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
