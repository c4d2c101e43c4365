import { render, screen } from '@testing-library/react-native';

import { Icon } from './Icon';
import { SvgDrawing } from './SvgDrawing';
import { icons, inputIcons, profileIcons } from './theme/icons';

/** The colours of all rendered shapes, as integers. */
function colours() {
  const found = new Set<number>();
  const black = -0x1000000; // The default of shapes without their own colour.
  for (const [, colour] of JSON.stringify(screen.toJSON()).matchAll(/"payload":(-?\d+)/g)) {
    if (Number(colour) !== black) found.add(Number(colour));
  }
  return [...found];
}

const white = 0xffffffff | 0;
const green = 0xff00ce22 | 0;

test('an icon is painted in one colour, an SVG drawing keeps its own', () => {
  render(<Icon name={inputIcons.tickIcon} fillColor="" />);
  expect(colours()).toEqual([white]);
  render(<Icon name={icons.level} fillColor="#00CE22" />);
  expect(colours()).toEqual([green]);
  render(<Icon name={icons.withdraw10} fillColor="#00CE22" />);
  expect(colours()).toEqual([green, white]);
  render(<SvgDrawing svg={inputIcons.tickIcon} width={20} height={20} />);
  expect(colours()).toEqual([green, white]);
});

test('a missing or broken SVG renders nothing, but keeps its space', () => {
  render(<Icon name={undefined} mr={10} style={{ marginRight: 5 }} />);
  expect(screen.toJSON()).toMatchObject({ type: 'View', children: null });
  expect(screen.root).toHaveStyle({ marginRight: 5, marginLeft: 0 });
  render(<SvgDrawing svg="<svg" width={1} height={1} />);
  expect(screen.toJSON()).toBeNull();
});

test('icon tables share the same SVG text', () => {
  expect(profileIcons.tickIcon).toBe(inputIcons.tickIcon);
  expect(profileIcons.closeIcon).toBe(icons.closeIcon);
});
