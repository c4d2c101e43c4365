import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { files } from '../../../../test/platform/files';
import { share } from '../../../../test/platform/share';
import * as t from '../../../core/actionTypes';
import { store } from '../../../core/store';
import { LuckyCardModal } from './LuckyCardModal';

test('a card is shared without its image if that takes too long to load', async () => {
  jest.useFakeTimers();
  files.readBase64.mockReturnValueOnce(new Promise(() => {}));
  const surprise_gift = { message: 'I won {{amount}}', image_url: 'https://files.example/won.png' };
  store.dispatch({ type: t.CREATE_PROFILE, userData: { share_template: { surprise_gift } } });
  render(<LuckyCardModal cardData={{ amount: 20, is_open: true }} onClose={() => {}} />);
  fireEvent.press(screen.getByText('TELL YOUR FRIENDS'));
  await act(() => jest.advanceTimersByTimeAsync(8000));
  expect(share.open).toHaveBeenCalledWith(expect.objectContaining({ url: undefined }));
});
