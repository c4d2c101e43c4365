/*
 * Chooses between the question for the contacts permission and the search tabs. A loader is shown
 * until an effect has read the storage and, if needed, the permission; the result then selects the
 * next step. The question gives way to the tabs when the user skips it, or as soon as the store
 * reports the permission, without a change of `step`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { appStorage, storeData } from '../../core/storage/storage';
import { permissions } from '../../platform/permissions';
import type { SocialScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { ContactPermissionView } from './contacts/ContactPermissionView';
import { RivalSearchTabs } from './search/RivalSearchTabs';

/** Stored on the first visit, which asks for the contacts permission before anything else. */
const VISITED_KEY = 'contactSync';

async function isFirstVisit(): Promise<boolean> {
  const stored = await appStorage.get(VISITED_KEY);
  // Not awaited, so a slow write does not hold up the screen. The old value is read before, so the
  // first call still returns true.
  void storeData(VISITED_KEY, '1');
  return stored !== '1';
}

export function AddFriend(props: SocialScreenProps) {
  const { actions, socialReducer } = props;
  const { contactList, contactPermission } = socialReducer;
  const [step, setStep] = useState<'starting' | 'asking' | 'searching'>('starting');

  const checkMustAsk = useEffectEvent(async () => {
    // The visit is checked first, so that it is recorded even if contacts are already in the
    // store.
    if (!(await isFirstVisit()) || contactList.length > 0) return false;
    // A check that fails counts as a refusal. Otherwise the rejection would skip `setStep`, and
    // the loader would stay.
    const isAllowed = await permissions.check('READ_CONTACTS').catch(() => false);
    actions.ContactPermission(isAllowed);
    return !isAllowed;
  });
  useEffect(() => {
    void checkMustAsk().then((isAsking) => setStep(isAsking ? 'asking' : 'searching'));
  }, []);

  if (step === 'starting') {
    return (
      <Screen title="Search for Rivals">
        <Loader description="Loading Contact" />
      </Screen>
    );
  }
  if (step === 'asking' && !contactPermission) {
    const skip = (
      <Button
        quaternary
        sm
        width={72}
        style={styles.skip}
        label="SKIP"
        fontSize={12}
        onPress={() => setStep('searching')}
      />
    );
    return (
      <Screen title="Search for Rivals" right={skip}>
        <ContactPermissionView actions={actions} />
      </Screen>
    );
  }
  return <RivalSearchTabs {...props} />;
}

const styles = StyleSheet.create({ skip: { marginRight: 8 } });
