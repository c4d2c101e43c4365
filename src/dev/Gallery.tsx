import { useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import * as t from '../core/actionTypes';
import { store } from '../core/store';
import { useAppFonts } from '../ui/fonts';
import { palette } from '../ui/palette';
import { Body, Container, Header, Title, ToastMessage } from '../ui/UiKit';
import { Buttons } from './gallery/Buttons';
import { Displays } from './gallery/Displays';
import { Forms } from './gallery/Forms';
import { Icons } from './gallery/Icons';
import { Inputs } from './gallery/Inputs';
import { Notices } from './gallery/Notices';
import { Overlays } from './gallery/Overlays';
import { Pictures } from './gallery/Pictures';
import { Texts } from './gallery/Texts';

/** Every component of the kit in all its states, for looking at while working on it. */
export function Gallery() {
  if (!useAppFonts()) return null;
  return (
    <SafeAreaProvider>
      <Container>
        <Header>
          <Body>
            <Title>UI kit</Title>
          </Body>
        </Header>
        <ScrollView contentContainerStyle={styles.page}>
          <Texts />
          <Buttons />
          <Inputs />
          <Forms />
          <Displays />
          <Pictures />
          <Overlays />
          <Notices />
          <Icons />
        </ScrollView>
        <Toast />
      </Container>
    </SafeAreaProvider>
  );
}

const subscribe = (listener: () => void) => store.subscribe(listener);
const latest = () => store.getState().commonReducer;

function Toast() {
  const { showErrorMessage, errorMessage } = useSyncExternalStore(subscribe, latest);
  const hide = () => store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: false });
  return (
    showErrorMessage && (
      <View style={styles.over}>
        <ToastMessage {...errorMessage} hideErrorMessage={hide} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, padding: 12, backgroundColor: palette.background },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
});
