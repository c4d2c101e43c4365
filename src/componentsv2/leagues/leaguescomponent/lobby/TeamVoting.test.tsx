/*
 * Checks that two quick votes reach the server one after the other, the second as an edit. The
 * fake actions record an answer only when its request completes, so the order of `sentVotes` is
 * the order of completion.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '../../../../core/store';
import { TeamVoting } from './TeamVoting';

test('a second vote is sent after the response to the first one', async () => {
  const sentVotes: unknown[] = [];
  let resolveFirstVote = () => {};
  render(
    <Provider store={store}>
      <TeamVoting
        question={{ id: 3, options: ['KNC', 'SNS'] }}
        matchId={7}
        matchStatus="upcoming"
        userId={1}
        actions={{
          getTeamVote: async () => true,
          teamVote: (body) =>
            new Promise((resolve) => {
              // The first request stays open until the test calls this, which leaves time for the
              // second press.
              resolveFirstVote = () => {
                sentVotes.push(body.answer);
                resolve(true);
              };
            }),
          editTeamVote: async (body) => void sentVotes.push(body.answer),
        }}
      />
    </Provider>,
  );
  for (const name of ['KNC', 'SNS']) fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => resolveFirstVote());
  expect(sentVotes).toEqual(['KNC', 'SNS']);
});
