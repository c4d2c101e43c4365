import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { retrieveItem } from '../../core/storage/retrieveItem';
import { storeData } from '../../core/storage/storage';
import { ShareEarnIcons } from '../../imagesv2/rewards/shareEarnIcons';
import type { AppScreenProps } from '../../shell/wrappers';
import { Checkbox } from '../../ui/forms/Checkbox';
import { Icon } from '../../ui/Icon';
import { Delayed } from '../../ui/layout/Delayed';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';

/** Read when a chat message arrives. The stored value is true if its notifications are off. */
const CHAT_OFF_KEY = '@chat_notification';

/** Resolves when the last changes are saved. Until then, the profile has the old settings. */
let saving: Promise<void> | undefined;

export function Settings(props: AppScreenProps) {
  const [chat, setChat] = useState<boolean>();
  useEffect(() => {
    const read = async () => {
      await saving;
      setChat((await retrieveItem(CHAT_OFF_KEY)) !== true);
    };
    void read();
  }, []);
  // The settings may have changed on another phone.
  const load = useEffectEvent(() => void props.actions.getProfile());
  useEffect(() => load(), []);

  return (
    <Screen title="Settings">
      {chat !== undefined && props.userReducer.userProfileLoaded ? (
        <Notifications {...props} chat={chat} />
      ) : (
        <Delayed waitBeforeShow={200}>
          <Loader description="Loading Setting" contentName="Your settings" />
        </Delayed>
      )}
    </Screen>
  );
}

const choices = [
  ['rivalRequests', 'Rival Requests'],
  ['leagueInvites', 'League Invites'],
  ['chat', 'Messages from Rivals'],
] as const;

function Notifications(props: AppScreenProps & { chat: boolean }) {
  const { actions, navigation, commonReducer, userReducer } = props;
  const { preferences } = userReducer.userData;
  const { rivalRequests = false, leagueInvites = false } = preferences ?? {};
  // If none are saved, the servers use their own defaults. The user can then save the shown ones.
  const isSaved = typeof (preferences?.rivalRequests ?? preferences?.leagueInvites) === 'boolean';
  const stored = { rivalRequests, leagueInvites, chat: props.chat };
  const [edits, setEdits] = useState<Partial<typeof stored>>({});
  // Unedited settings follow the profile.
  const selected = { ...stored, ...edits };
  const areAllSelected = choices.every(([key]) => selected[key]);
  const change = (changes: typeof edits) => setEdits((current) => ({ ...current, ...changes }));

  const save = () => {
    void storeData(CHAT_OFF_KEY, JSON.stringify(!selected.chat));
    navigation.goBack();
    const chosen = commonReducer.userSelectedTheme ?? commonReducer.theme;
    const theme = chosen === 'light' || chosen === 'auto' ? chosen : 'dark';
    const send = async () => {
      if (await actions.changeTheme(theme, selected)) await actions.getProfile();
    };
    saving = send();
  };

  return (
    <>
      <Scroll contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <View style={[styles.row, styles.heading]}>
            <Icon name={ShareEarnIcons.bell} width={24} height={24} />
            <TextView smallBold accessibilityRole="header">
              Get notifications for
            </TextView>
          </View>
          <Checkbox
            label="All"
            active={areAllSelected}
            onChange={(isOn) => change({ rivalRequests: isOn, leagueInvites: isOn, chat: isOn })}
            customStyle={styles.choice}
          />
          {choices.map(([key, label]) => (
            <Checkbox
              key={key}
              label={label}
              active={selected[key]}
              onChange={(isOn) => change({ [key]: isOn })}
              customStyle={[styles.choice, styles.lined]}
            />
          ))}
        </View>
      </Scroll>
      <FooterButton
        label="SAVE CHANGES"
        disabled={isSaved && Object.keys(edits).length === 0}
        onPress={save}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { ...card, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 52, paddingHorizontal: 16 },
  heading: { backgroundColor: palette.lightforeground },
  choice: {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    marginVertical: 0,
    // `Checkbox` adds space beside its label.
    paddingLeft: 6,
    paddingRight: 16,
  },
  lined: { borderTopWidth: 1, borderTopColor: palette.hairline },
});
