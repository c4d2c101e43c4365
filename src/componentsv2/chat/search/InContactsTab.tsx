import type { ContactUser } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { ContactsPage, type ContactsPageProps } from './ContactsPage';
import { FoundPlayer } from './FoundPlayer';
import { Nobody, ShareAndEarn } from './SearchParts';

export type ContactsTabProps<Contact extends object> = Pick<
  ContactsPageProps<Contact>,
  'contacts' | 'check' | 'isAllowed' | 'actions'
>;

interface InContactsTabProps extends ContactsTabProps<ContactUser> {
  navigation: Pick<Navigation, 'navigate'>;
}

/** The phone's contacts who play too. */
export const InContactsTab = ({ navigation, ...page }: InContactsTabProps) => (
  <ContactsPage
    {...page}
    type="team_name"
    titles={['Name', 'Level']}
    renderRow={(player, isShaded) => (
      <FoundPlayer
        player={player}
        name={player.contact_name || player.name}
        detail={player.name && `In Zorvani: ${player.name}`}
        isShaded={isShaded}
        navigation={navigation}
      />
    )}
    noMatch={
      <Nobody text="No user with this name found">
        <ShareAndEarn navigation={navigation} />
      </Nobody>
    }
  />
);
