/*
 * Opens toasts and full-screen overlays from two lists of choices. Either list stores the chosen
 * name in one state; the name is then looked up among the toasts and the overlays, and the match
 * is mounted until its close callback empties the state. The offline notice and the Aadhaar card
 * stay in the page, as they need no opening.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { rootReducer } from '../../core/store/rootReducer';
import { AccountBlockedModal } from '../../ui/account/AccountBlockedModal';
import { RestrictedStateModal } from '../../ui/account/RestrictedStateModal';
import { NoConnection } from '../../ui/NoConnection';
import { FullScreenModal } from '../../ui/overlays/FullScreenModal';
import {
  AadharWarnCard,
  AlertModal,
  Container,
  CustomCamera,
  ImageModal,
  ToastMessage,
} from '../../ui/UiKit';
import { Choices, Sample, Section } from './Section';
import { toasts } from './toasts';

/**
 * Separate from the app's store and left at the reducer's initial state, which the Aadhaar card
 * reads through its own Provider.
 */
const newUser = createStore(rootReducer);
/**
 * The bundler resolves the path while building, so it has to be a literal string.
 */
const picture = require('../../imagesv2/ui/warning.svg');

const restrictedStates = ['Andhra Pradesh', 'AP', 'Assam', 'AS', 'Nagaland', 'Odisha', 'Sikkim'];

/**
 * Each entry is a function that receives close, so an overlay is created only when chosen. A new
 * entry gets its choice from its key, but it must pass close to some callback, or nothing in the
 * overlay could dismiss it. The key must differ from those of the toasts, as both tables are
 * searched.
 */
const overlays: Record<string, (close: () => void) => ReactNode> = {
  // Cancelling and confirming do the same here: both only close the dialog.
  AlertModal: (close) => (
    <FullScreenModal transparent>
      <AlertModal
        headerImage
        alertModalText="Do you want to leave this league? Your entry fee goes back to your wallet."
        cancelText="Cancel"
        confirmText="Leave"
        cancelAction={close}
        confirmAction={close}
      />
    </FullScreenModal>
  ),
  // The image handed to setImage is dropped, because close takes no argument.
  CustomCamera: (close) => <CustomCamera defaultValue setImage={close} changeStatus={close} />,
  // The visible prop is constant; the picture appears and goes by being mounted and unmounted.
  ImageModal: (close) => <ImageModal visible src={picture} cancelAction={close} />,
  Maintenance: (close) => <Container maintenanceStatus retry={close} />,
  'Account blocked': (close) => <AccountBlockedModal confirmAction={close} />,
  'Restricted state': (close) => (
    <FullScreenModal transparent>
      <RestrictedStateModal
        restrictedStates={restrictedStates}
        buttonLabel="Exit Game"
        showIllegalModal
        onPress={close}
        onStateChange={close}
      />
    </FullScreenModal>
  ),
  'Restricted age': (close) => (
    <FullScreenModal transparent>
      <RestrictedStateModal
        restrictedStates={restrictedStates}
        buttonLabel="Play Free League"
        ageRestriction="age"
        confirmAction={close}
      />
    </FullScreenModal>
  ),
  'Restricted location': (close) => (
    <FullScreenModal transparent>
      <RestrictedStateModal
        restrictedStates={restrictedStates}
        buttonLabel="Okay"
        hideChangeOption
        confirmAction={close}
      />
    </FullScreenModal>
  ),
};

export function Overlays() {
  // Holds one name for both lists, so a toast and an overlay are not open together. The empty
  // string matches no entry and means closed.
  const [open, setOpen] = useState('');
  const close = () => setOpen('');
  // Undefined when the name belongs to an overlay; the optional call on overlays covers the
  // opposite case in the same way.
  const toast = toasts[open];

  return (
    <Section title="Overlays">
      <Choices name="Toasts" choices={Object.keys(toasts)} onChoose={setOpen} />
      <Choices name="Over the whole screen" choices={Object.keys(overlays)} onChoose={setOpen} />
      {toast && (
        <FullScreenModal transparent>
          <ToastMessage {...toast} hideErrorMessage={close} />
        </FullScreenModal>
      )}
      {overlays[open]?.(close)}
      <Sample name="No connection; the Aadhaar card, which only the store's build shows">
        <View style={styles.offline}>
          <NoConnection />
        </View>
        <View style={styles.card}>
          <Provider store={newUser}>
            <AadharWarnCard style={{ bottom: 0 }} />
          </Provider>
        </View>
      </Sample>
    </Section>
  );
}

/**
 * The fixed height reserves room in the page for the card, which is given an offset from the
 * bottom.
 */
const styles = StyleSheet.create({
  offline: { alignItems: 'center', backgroundColor: '#3E18F4' },
  card: { height: 120 },
});
