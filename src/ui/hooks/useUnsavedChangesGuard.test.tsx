import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../shell/NavigationService';

const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
  });

test.each([
  ['EditClub', {}, 'Enter Club Name', 'MatchesList'],
  ['CreateArticle', {}, 'Enter URL', 'MatchesList'],
  ['PrivateLeagueName', { matchId: 7 }, 'Your League Name', 'MatchesList'],
  ['AddressDetails', { id: 3 }, 'City name', 'OthersScreen'],
  ['ContactTellUs', { title: 'Others' }, 'Enter your message', 'MatchesList'],
] as const)(
  'tapping a notification on %s asks before typed text is lost',
  async (form, params, field, home) => {
    const tapMessage = () => act(async () => NavigationService.navigate(home));
    await openScreen(form, { params, actions: {} });
    fireEvent.changeText(screen.getAllByLabelText(field)[0]!, 'Rocketeers');
    await tapMessage();
    await press('NO');
    expect(currentRoute().name).toBe(form);

    await tapMessage();
    await press('YES, GO BACK');
    expect(currentRoute().name).toBe(home);
  },
);
