import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ScreenToast } from '../ui/overlays/ScreenToast';
import { useAppFonts } from '../ui/theme/fonts';
import { palette } from '../ui/theme/palette';
import { Button, Container, TextView } from '../ui/UiKit';
import { Buttons } from './gallery/Buttons';
import { BareViews, Cards } from './gallery/Cards';
import { Displays } from './gallery/Displays';
import { Forms } from './gallery/Forms';
import { Hints } from './gallery/Hints';
import { Icons } from './gallery/Icons';
import { Inputs } from './gallery/Inputs';
import { JoinTab, PlainLeagues } from './gallery/Leagues';
import { Lists } from './gallery/Lists';
import { Overlays } from './gallery/Overlays';
import { Pictures } from './gallery/Pictures';
import { SampleScreen } from './gallery/SampleScreen';
import { Sheets } from './gallery/Sheets';
import { PlainStandings, Standings } from './gallery/Standings';
import { Texts } from './gallery/Texts';

export const pages = {
  Text: Texts,
  Buttons,
  Inputs,
  Forms,
  Display: Displays,
  Pictures,
  Hints,
  Sheets,
  Overlays,
  Icons,
};
/** These pages scroll themselves. */
export const lists = {
  'Whole screen': SampleScreen,
  Lists,
  Cards,
  'Bare views': BareViews,
  'Join tab': JoinTab,
  'Plain leagues': PlainLeagues,
  Standings,
  'Plain standings': PlainStandings,
};

type Page = keyof typeof pages | keyof typeof lists;
const names = [...Object.keys(pages), ...Object.keys(lists)] as Page[];

/** A page for development that shows every component of `src/ui` in all its states. */
export function Gallery() {
  const [name, setName] = useState<Page>('Text');
  if (!useAppFonts()) return null;
  const Shown = { ...pages, ...lists }[name];

  return (
    <SafeAreaProvider>
      <Container>
        <View style={styles.names}>
          {names.map((other) => (
            <Button key={other} style={styles.name} onPress={() => setName(other)}>
              <TextView extraSmallBold={other === name} extraSmallLight={other !== name}>
                {other}
              </TextView>
            </Button>
          ))}
        </View>
        {name in lists ? (
          <Shown />
        ) : (
          <ScrollView key={name} contentContainerStyle={styles.page}>
            <Shown />
          </ScrollView>
        )}
        <ScreenToast />
      </Container>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 4 },
  name: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  page: { padding: 12, backgroundColor: palette.background },
});
