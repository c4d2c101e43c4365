import { Image } from 'expo-image';
import { useContext, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { webSite } from '../../../core/webSite';
import { SupersubRightArrow, SupersubRightTick } from '../../../imagesv2/squad/supersubIcons';
import { NavigationContext } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { bold } from '../../../ui/fonts';
import { Icon } from '../../../ui/Icon';
import { palette } from '../../../ui/palette';
import { Sheet } from '../../../ui/Sheet';
import { TextView } from '../../../ui/TextView';

/** A teaser, the rules after it, the rules alone, or all three special roles. */
type SubState = 1 | 2 | 3 | 4;

interface SupersubIntroSheetProps {
  /** What the sheet begins with. It is open while there is one. */
  subStartState?: SubState;
  /** "cricket" has a rule more. */
  sportType?: 'cricket';
  onClosed: () => void;
}

/** What a supersub is for. */
export function SupersubIntroSheet({
  subStartState,
  sportType,
  onClosed,
}: SupersubIntroSheetProps) {
  return (
    <Sheet isOpen={!!subStartState} onClose={onClosed} bgColor="#FFC154" radius={26} noHandle>
      {subStartState === 4 ? (
        <Summary onClosed={onClosed} />
      ) : (
        <Introduction first={subStartState} {...{ sportType, onClosed }} />
      )}
    </Sheet>
  );
}

interface IntroductionProps {
  first?: SubState;
  sportType?: 'cricket';
  onClosed: () => void;
}

const comeIn = {
  animationName: { from: { transform: [{ translateX: palette.windowWidth }] } },
  animationDuration: 600,
  animationTimingFunction: 'ease-out',
} as const;

function Introduction({ first, sportType, onClosed }: IntroductionProps) {
  const [subState, setSubState] = useState(first);
  const isStill = useReducedMotion();
  return (
    <View>
      <Image source={require('../../../imagesv2/squad/supersub-hero.svg')} style={styles.hero} />
      {subState === 1 ? (
        <View style={styles.page}>
          <Title />
          <Point>Worried about negative points?</Point>
          <Point>Worried about not choosing a substitute player?</Point>
          <Point>Worried about losing points?</Point>
          <Dark h2 mt={12}>
            Then, worry nomore!
          </Dark>
          <Dark>Now you can choose a Substitute player for the playing squad 😎</Dark>
          <View style={styles.buttons}>
            <QuietButton onPress={onClosed}>Skip</QuietButton>
            <MainButton icon={SupersubRightArrow} onPress={() => setSubState(2)}>
              Next
            </MainButton>
          </View>
        </View>
      ) : (
        <Animated.View style={[styles.page, subState === 2 && !isStill && comeIn]}>
          <Title />
          <Point>Choose one player from any category as substitute.</Point>
          <Point>He will be swapped for the player with the fewest points in the final team.</Point>
          <Point>This swap will not apply to the captain and vice captain.</Point>
          {sportType === 'cricket' && (
            <>
              <Dark h3 mt={12}>
                Note :
              </Dark>
              <Dark>
                If you have selected only 1 batsman, wicket keeper or bowler, you cannot assign them
                as Supersub.
              </Dark>
            </>
          )}
          <View style={styles.buttons}>
            <MainButton icon={SupersubRightTick} onPress={onClosed}>
              Got It
            </MainButton>
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const Title = () => (
  <View style={styles.title}>
    <Dark fontSize={24}>Introducing</Dark>
    <Dark fontSize={40} style={styles.bold}>
      Supersub
    </Dark>
  </View>
);

const roles = [
  ['SS', palette.superSubOrange, '#1A1300'],
  ['C', palette.primary, '#FFF'],
  ['VC', palette.secondary, palette.ink],
] as const;

function Summary({ onClosed }: { onClosed: () => void }) {
  const navigation = useContext(NavigationContext);
  const showMore = () =>
    navigation?.navigate('StaticWebView', {
      title: 'How to play',
      webUrl: `${webSite}/how-to-play`,
    });
  return (
    <View style={[styles.page, styles.summary]}>
      <Dark fontSize={18} align="center">
        Now choose your
      </Dark>
      <Dark fontSize={20} align="center" style={styles.bold}>
        Supersub, Captain &amp; Vice-captain
      </Dark>
      <View style={styles.tiles}>
        {roles.map(([letters, backgroundColor, color]) => (
          <View key={letters} style={styles.tile}>
            <View style={[styles.disc, { backgroundColor }]}>
              <TextView smallBold style={{ color }}>
                {letters}
              </TextView>
            </View>
          </View>
        ))}
      </View>
      <Point name="SS:">
        Supersub will be swapped for the player with the fewest points in the final team.
      </Point>
      <Point name="C:">The player selected as captain will have their points get doubled.</Point>
      <Point name="VC:">
        The player selected as vice-captain will have their points will be multiplied by 1.5
      </Point>
      <View style={styles.buttons}>
        <QuietButton onPress={showMore}>Know more</QuietButton>
        <MainButton icon={SupersubRightTick} onPress={onClosed}>
          Got It
        </MainButton>
      </View>
    </View>
  );
}

const Dark = ({ style, ...text }: React.ComponentProps<typeof TextView>) => (
  <TextView {...text} style={[styles.dark, style]} />
);

const Point = ({ name, children }: { name?: string; children: ReactNode }) => (
  <View style={styles.point}>
    <Dark fontSize={10} lineHeight={20}>
      ●{' '}
    </Dark>
    <Dark style={styles.text}>
      {name && <Dark smallBold>{name} </Dark>}
      {children}
    </Dark>
  </View>
);

interface SheetButtonProps {
  onPress: () => void;
  children: string;
}

const QuietButton = ({ onPress, children }: SheetButtonProps) => (
  <Button quaternary style={styles.quiet} onPress={onPress}>
    <Dark btnDark>{children}</Dark>
  </Button>
);

const MainButton = ({ icon, onPress, children }: SheetButtonProps & { icon: string }) => (
  <Button primary style={styles.main} onPress={onPress}>
    <Dark btnDark>{children}</Dark>
    <Icon name={icon} width={15} height={15} fillColor="#121212" ml={8} />
  </Button>
);

const styles = StyleSheet.create({
  hero: { position: 'absolute', top: 0, right: 0, width: 184, height: 184 },
  page: { gap: 8, padding: 20 },
  title: { height: 156 },
  summary: { paddingTop: 28 },
  dark: { color: '#121212' },
  bold: { fontFamily: bold },
  point: { flexDirection: 'row', gap: 8, marginBottom: 4 },
  text: { flex: 1 },
  tiles: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginVertical: 12 },
  tile: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: palette.darkforeground,
  },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  quiet: { flex: 1, paddingHorizontal: 8, borderColor: '#121212', backgroundColor: 'transparent' },
  main: { flex: 1.5, paddingHorizontal: 8, backgroundColor: '#F59F05' },
});
