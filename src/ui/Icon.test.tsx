import { render, screen } from '@testing-library/react-native';

import { Icon } from './Icon';
import { icons, inputIcons, profileIcons } from './icons';
import { SvgDrawing } from './SvgDrawing';

/** The colours that the shapes on the screen are given, as the phone's drawing code gets them. */
function colours() {
  const found = new Set<number>();
  const black = -0x1000000; // what shapes without a colour of their own carry along
  for (const [, colour] of JSON.stringify(screen.toJSON()).matchAll(/"payload":(-?\d+)/g)) {
    if (Number(colour) !== black) found.add(Number(colour));
  }
  return [...found];
}

const white = 0xffffffff | 0;
const green = 0xff00ce22 | 0;

test('an icon is painted in one colour, a drawing in its own', () => {
  render(<Icon name={inputIcons.tickIcon} fillColor="" />);
  expect(colours()).toEqual([white]);
  render(<Icon name={icons.level} fillColor="#00CE22" />);
  expect(colours()).toEqual([green]);
  render(<Icon name={icons.withdraw10} fillColor="#00CE22" />);
  expect(colours()).toEqual([green, white]);
  render(<SvgDrawing svg={inputIcons.tickIcon} width={20} height={20} />);
  expect(colours()).toEqual([green, white]);
});

test('a missing or broken text draws nothing, and the place is kept', () => {
  render(<Icon name={undefined} mr={10} style={{ marginRight: 5 }} />);
  expect(screen.toJSON()).toMatchObject({ type: 'View', children: null });
  expect(screen.root).toHaveStyle({ marginRight: 5, marginLeft: 0 });
  render(<SvgDrawing svg="<svg" width={1} height={1} />);
  expect(screen.toJSON()).toBeNull();
});

test('tables that share a drawing hold the same text', () => {
  expect(profileIcons.tickIcon).toBe(inputIcons.tickIcon);
  expect(profileIcons.closeIcon).toBe(icons.closeIcon);
});
