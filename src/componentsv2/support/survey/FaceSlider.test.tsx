import { renderOnce, swipe } from '../../../../test/touch';

import { FaceSlider } from './FaceSlider';

test('a tap selects a face even if the finger moves slightly', async () => {
  const onChange = jest.fn();
  renderOnce(
    <FaceSlider places={['Bad', 'Okay', 'Good']} value={1} color="#fff" onChange={onChange} />,
  );
  await new Promise((resolve) => setTimeout(resolve, 100));
  swipe('Good', [
    [1, 0],
    [1, 1],
  ]);
  expect(onChange.mock.calls).toEqual([[2]]);
});
