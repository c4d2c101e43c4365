import { Image } from 'expo-image';
import { useContext, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { webSite } from '../../../core/webSite';
import { SupersubRightArrow, SupersubRightTick } from '../../../imagesv2/squad/supersubIcons';
import { NavigationContext } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { bold } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

/** 1: a teaser. 2: the rules, after the teaser. 3: the rules alone. 4: all three special roles. */
type IntroPage = 1 | 2 | 3 | 4;

interface SupersubIntroSheetProps {
  /** The first page. The sheet is closed without it. */
  subStartState?: IntroPage;
  sportType?: 'cricket';
  onClosed: () => void;
}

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
  first?: IntroPage;
  sportType?: 'cricket';
  onClosed: () => void;
}

const slideIn = {
  animationName: { from: { transform: [{ translateX: palette.windowWidth }] } },
  animationDuration: 600,
  animationTimingFunction: 'ease-out',
} as const;

function Introduction({ first, sportType, onClosed }: IntroductionProps) {
  const [subState, setSubState] = useState(first);
  const isReducedMotion = useReducedMotion();
  return (
    <View>
      <Image source={require('../../../imagesv2/squad/supersub-hero.svg')} style={styles.hero} />
      {subState === 1 ? (
        <View style={styles.page}>
          <Title />
          <BulletPoint>Worried about negative points?</BulletPoint>
          <BulletPoint>Worried about not choosing a substitute player?</BulletPoint>
          <BulletPoint>Worried about losing points?</BulletPoint>
          <DarkText h2 mt={12}>
            Then, worry nomore!
          </DarkText>
          <DarkText>Now you can choose a Substitute player for the playing squad 😎</DarkText>
          <View style={styles.buttons}>
            <SecondaryButton onPress={onClosed}>Skip</SecondaryButton>
            <PrimaryButton icon={SupersubRightArrow} onPress={() => setSubState(2)}>
              Next
            </PrimaryButton>
          </View>
        </View>
      ) : (
        <Animated.View style={[styles.page, subState === 2 && !isReducedMotion && slideIn]}>
          <Title />
          <BulletPoint>Choose one player from any category as substitute.</BulletPoint>
          <BulletPoint>
            He will be swapped for the player with the fewest points in the final team.
          </BulletPoint>
          <BulletPoint>This swap will not apply to the captain and vice captain.</BulletPoint>
          {sportType === 'cricket' && (
            <>
              <DarkText h3 mt={12}>
                Note :
              </DarkText>
              <DarkText>
                If you have selected only 1 batsman, wicket keeper or bowler, you cannot assign them
                as Supersub.
              </DarkText>
            </>
          )}
          <View style={styles.buttons}>
            <PrimaryButton icon={SupersubRightTick} onPress={onClosed}>
              Got It
            </PrimaryButton>
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const Title = () => (
  <View style={styles.title}>
    <DarkText fontSize={24}>Introducing</DarkText>
    <DarkText fontSize={40} style={styles.bold}>
      Supersub
    </DarkText>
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
      <DarkText fontSize={18} align="center">
        Now choose your
      </DarkText>
      <DarkText fontSize={20} align="center" style={styles.bold}>
        Supersub, Captain &amp; Vice-captain
      </DarkText>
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
      <BulletPoint name="SS:">
        Supersub will be swapped for the player with the fewest points in the final team.
      </BulletPoint>
      <BulletPoint name="C:">
        The player selected as captain will have their points get doubled.
      </BulletPoint>
      <BulletPoint name="VC:">
        The player selected as vice-captain will have their points will be multiplied by 1.5
      </BulletPoint>
      <View style={styles.buttons}>
        <SecondaryButton onPress={showMore}>Know more</SecondaryButton>
        <PrimaryButton icon={SupersubRightTick} onPress={onClosed}>
          Got It
        </PrimaryButton>
      </View>
    </View>
  );
}

const DarkText = ({ style, ...text }: React.ComponentProps<typeof TextView>) => (
  <TextView {...text} style={[styles.dark, style]} />
);

const BulletPoint = ({ name, children }: { name?: string; children: ReactNode }) => (
  <View style={styles.point}>
    <DarkText fontSize={10} lineHeight={20}>
      ●{' '}
    </DarkText>
    <DarkText style={styles.text}>
      {name && <DarkText smallBold>{name} </DarkText>}
      {children}
    </DarkText>
  </View>
);

interface SheetButtonProps {
  onPress: () => void;
  children: string;
}

const SecondaryButton = ({ onPress, children }: SheetButtonProps) => (
  <Button quaternary style={styles.quiet} onPress={onPress}>
    <DarkText btnDark>{children}</DarkText>
  </Button>
);

const PrimaryButton = ({ icon, onPress, children }: SheetButtonProps & { icon: string }) => (
  <Button primary style={styles.main} onPress={onPress}>
    <DarkText btnDark>{children}</DarkText>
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
