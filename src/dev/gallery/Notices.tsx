/*
 * Shows countdowns in place and opens toasts and full-screen notices by a press. The buttons come
 * from the keys of two tables, and a single state holds the name that was pressed. That name is
 * looked up in both tables, the match is rendered, and the close callback empties the name again.
 * The sample times are counted from the moment the module loads.
 */
import { useState, type ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { rootReducer } from '../../core/store/rootReducer';
import type { ErrorMessage } from '../../core/records/toast';
import { AccountBlockedModal } from '../../ui/AccountBlockedModal';
import { NoConnection } from '../../ui/NoConnection';
import { palette } from '../../ui/palette';
import { RestrictedStateModal } from '../../ui/RestrictedStateModal';
import {
  AadharWarnCard,
  Button,
  Container,
  CountDown,
  TextView,
  ToastMessage,
} from '../../ui/UiKit';
import { Sample, Section } from './Section';

/**
 * A store of its own with the reducer's initial state, so the Aadhaar card does not depend on the
 * state of the running app.
 */
const newUser = createStore(rootReducer);

/**
 * Read once, so the targets stay put when the section renders again. Read during a render, each
 * press of a button would move the countdowns' ends.
 */
const now = Date.now();
/**
 * Gives milliseconds, the form passed to CountDown: 5400 is an hour and a half after loading.
 */
const inSeconds = (seconds: number) => now + seconds * 1000;
/**
 * The same moment as an ISO string in UTC, the form used in the offer. Negative seconds give a
 * time in the past.
 */
const at = (seconds: number) => new Date(inSeconds(seconds)).toISOString();

/**
 * The code was enabled 15 minutes before loading (-900) and the match starts 45 minutes after it
 * (2700), so loading falls between the two.
 */
const offer = {
  match_id: '7',
  league_id: '71',
  code_enabled_time: at(-900),
  match_start_time: at(2700),
  reward_text: 'a free squad worth ₹25 in the Mega league',
  match_name_text: 'Chennai Chargers vs Mumbai Mavericks',
  slots_left: '12',
};

/**
 * The key is both the button's text and the name kept in state. It must not occur in covers as
 * well, or one press would open both. The missed offer copies the offer and then overrides the
 * start with a time one minute before loading, so the order of the spread matters.
 */
const toasts: Record<string, ErrorMessage> = {
  'Success toast': {
    isSuccess: true,
    title: 'Squad saved',
    description: 'Good luck for the match.',
  },
  'Failure toast': {
    title: 'Unable to process your request',
    description: 'Unable to process your request. Please try again later.',
  },
  'Long toast': {
    title: 'The league that you want to join is full',
    description:
      'Another league with the same entry fee and the same prizes has just been opened for this match. Join it from the list.',
  },
  'XP toast': { type: 'xp', xp: 25 },
  'Notification toast': {
    type: 'notification',
    title: 'Line-ups are out for Chennai Chargers vs Mumbai Mavericks',
    description: 'Two of your players sit out. Change your squads before the match starts.',
  },
  'League offer': { type: 'league_offer_modal', offer_data: offer },
  'Missed offer': {
    type: 'league_offer_modal',
    offer_data: { ...offer, match_start_time: at(-60) },
  },
};

/**
 * Andhra Pradesh and Assam are listed by name and by short form, the others by name only.
 */
const restrictedStates = ['Andhra Pradesh', 'AP', 'Assam', 'AS', 'Nagaland', 'Odisha', 'Sikkim'];

/**
 * Functions rather than elements, so that only the chosen notice is built, and with the close
 * callback of the current render. Some entries bring a Modal around their content, since the
 * shared lookup below adds none.
 */
const covers: Record<string, (close: () => void) => ReactNode> = {
  Maintenance: (close) => <Container maintenanceStatus retry={close} />,
  'Account blocked': (close) => <AccountBlockedModal confirmAction={close} />,
  'Restricted state': (close) => (
    <Modal transparent>
      <RestrictedStateModal
        restrictedStates={restrictedStates}
        buttonLabel="Exit Game"
        showIllegalModal
        onPress={close}
        onStateChange={close}
      />
    </Modal>
  ),
  'Restricted age': (close) => (
    <Modal transparent>
      <RestrictedStateModal
        restrictedStates={restrictedStates}
        buttonLabel="Play Free League"
        ageRestriction="age"
        confirmAction={close}
      />
    </Modal>
  ),
  'Restricted location': (close) => (
    <Modal transparent>
      <RestrictedStateModal
        restrictedStates={restrictedStates}
        buttonLabel="Okay"
        hideChangeOption
        confirmAction={close}
      />
    </Modal>
  ),
};

export function Notices() {
  // The empty string is a key of neither table, so it means that nothing is open. With one name in
  // state, opening a notice replaces the one before.
  const [open, setOpen] = useState('');
  const close = () => setOpen('');
  // Undefined at run time for a name from covers, although the Record type may not say so; the
  // check before the modal depends on that.
  const toast = toasts[open];

  return (
    <Section title="Notices">
      <Sample name="CountDown">
        <CountDown matchDate={inSeconds(45)} />
        <CountDown matchDate={inSeconds(5400)} />
        <CountDown matchDate={inSeconds(5400)} secondsRequired />
        <CountDown matchDate={inSeconds(5)} />
        <CountDown matchDate={inSeconds(18120)} callFromComponent="streaks" />
        <CountDown matchDate={inSeconds(8)} callFromComponent="DailyCheckin" />
        <CountDown
          matchDate={inSeconds(4800)}
          callFromComponent="promoCode"
          style={{ time: { fontWeight: 'bold', color: palette.yellow } }}
        />
      </Sample>
      <Sample name="Opened by a press" row>
        {[...Object.keys(toasts), ...Object.keys(covers)].map((name) => (
          <Button
            key={name}
            quaternary
            sm
            width="auto"
            borderRadius={4}
            onPress={() => setOpen(name)}
          >
            <TextView>{name}</TextView>
          </Button>
        ))}
      </Sample>
      {toast && (
        <Modal transparent>
          <ToastMessage {...toast} hideErrorMessage={close} />
        </Modal>
      )}
      {covers[open]?.(close)}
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
 * The card's area has a fixed height, and the card is placed in it with bottom set to 0.
 */
const styles = StyleSheet.create({
  offline: { alignItems: 'center', backgroundColor: '#3E18F4' },
  card: { height: 120 },
});
