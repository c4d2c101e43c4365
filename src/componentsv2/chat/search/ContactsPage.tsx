import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import type { PhoneContact } from '../../../core/records/social';
import { InputBox } from '../../../ui/forms/InputBox';
import type { InputType } from '../../../ui/forms/inputRules';
import { AboveKeyboard } from '../../../ui/layout/AboveKeyboard';
import { List } from '../../../ui/layout/List';
import { TryAgain } from '../../../ui/TryAgain';
import { ContactPermissionView } from '../contacts/ContactPermissionView';
import { SvgHtmlView } from '../contacts/SvgHtmlView';
import { ColumnTitles, NoResults } from './SearchParts';
import type { ContactCheck } from './useContactCheck';

export interface ContactsPageProps<Contact extends PhoneContact> {
  contacts: readonly Contact[];
  check: ContactCheck;
  isAllowed: boolean;
  actions: Pick<Actions, 'contactList' | 'ContactPermission'>;
  type: InputType;
  titles: readonly string[];
  renderRow: (contact: Contact, isShaded: boolean) => ReactElement;
  noMatch: ReactNode;
  extraData?: unknown;
}

/** Contacts with a search field, or the reason why there are none. */
export function ContactsPage<Contact extends PhoneContact>(props: ContactsPageProps<Contact>) {
  const { contacts, check, isAllowed, actions } = props;
  const [text, setText] = useState('');

  if (contacts.length === 0) {
    if (check.step === 'checking') {
      return (
        <View style={styles.middle}>
          <SvgHtmlView width={300} height={300} />
        </View>
      );
    }
    if (!isAllowed) return <ContactPermissionView actions={actions} />;
    if (check.step === 'checked') return <NoResults text="No contacts found" />;
    return (
      <NoResults text="We could not check your contacts. Check your connection and try again.">
        <TryAgain onPress={check.retry} />
      </NoResults>
    );
  }

  // Some keyboards add a space after a suggested word.
  const query = text.trim().toLowerCase();
  const shown = contacts.filter(({ contact_name: name = '' }) =>
    name.toLowerCase().includes(query),
  );
  return (
    <AboveKeyboard>
      <View style={styles.search}>
        <InputBox
          type={props.type}
          name="contactName"
          label="Search"
          returnKeyType="search"
          value={text}
          onChange={setText}
        />
      </View>
      {shown.length > 0 && <ColumnTitles titles={props.titles} />}
      <List
        data={shown}
        extraData={props.extraData}
        keyExtractor={({ mobile_number, contact_name }, index) =>
          `${index} ${mobile_number} ${contact_name}`
        }
        renderItem={({ item, index }) => props.renderRow(item, index % 2 === 0)}
        empty={<>{props.noMatch}</>}
      />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  search: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
});
