import type { ContactUser } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { ContactsPage, type ContactsPageProps } from './ContactsPage';
import { FoundUser } from './FoundUser';
import { NoResults, ShareAndEarn } from './SearchParts';

export type ContactsTabProps<Contact extends object> = Pick<
  ContactsPageProps<Contact>,
  'contacts' | 'check' | 'isAllowed' | 'actions'
>;

interface InContactsTabProps extends ContactsTabProps<ContactUser> {
  navigation: Pick<Navigation, 'navigate'>;
}

/** Contacts who use the app. */
export const InContactsTab = ({ navigation, ...page }: InContactsTabProps) => (
  <ContactsPage
    {...page}
    type="team_name"
    titles={['Name', 'Level']}
    renderRow={(user, isShaded) => (
      <FoundUser
        user={user}
        name={user.contact_name || user.name}
        detail={user.name && `In Zorvani: ${user.name}`}
        isShaded={isShaded}
        navigation={navigation}
      />
    )}
    noMatch={
      <NoResults text="No user with this name found">
        <ShareAndEarn navigation={navigation} />
      </NoResults>
    }
  />
);
