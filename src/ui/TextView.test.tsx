import { render, screen } from '@testing-library/react-native';

import { TextView } from './TextView';

type Props = React.ComponentProps<typeof TextView>;

const show = (props: Props) => {
  render(<TextView {...props}>Text</TextView>);
  return screen.getByText('Text');
};

test.each<[string, Props, object]>([
  [
    'small is the default variant',
    {},
    { fontFamily: 'ProductSans-Regular', fontSize: 14, color: '#FFF' },
  ],
  ['the first of several variants wins', { btnDark: true, smallBold: true }, { color: '#FFF' }],
  ['fontSize overrides the variant', { h2: true, fontSize: 30 }, { fontSize: 30 }],
  ['style overrides all other props', { fontSize: 30, style: { fontSize: 9 } }, { fontSize: 9 }],
  [
    'the margin of one side overrides mv and m',
    { mt: 5, mv: 7, m: 10 },
    { marginTop: 5, marginBottom: 7, marginLeft: 10 },
  ],
  ['0 means not given', { mt: 0, m: 10, pl: 0, ph: 3 }, { marginTop: 10, paddingLeft: 3 }],
  [
    'underline and strikethrough can be combined',
    { underline: true, strikethrough: true },
    { textDecorationLine: 'underline line-through' },
  ],
])('%s', (_, props, style) => {
  expect(show(props)).toHaveStyle(style);
});

test('a margin in the style prop is kept', () => {
  expect(show({ style: { marginHorizontal: 8 } })).not.toHaveStyle({ marginLeft: 0 });
});

test("truncates to the fewest lines and ignores the phone's font size", () => {
  const text = show({ truncate: true, truncate2: true });
  expect(text).toHaveProp('numberOfLines', 1);
  expect(text).toHaveProp('allowFontScaling', false);
  screen.unmount();
  expect(show({ truncate: true, numberOfLines: 4 })).toHaveProp('numberOfLines', 4);
});

test.each([
  ['₹49', 'was ₹49'],
  ['bonus', undefined],
])('screen readers read the crossed-out text "%s" as "%s"', (text, label) => {
  render(<TextView strikethrough>{text}</TextView>);
  expect(screen.getByText(text).props.accessibilityLabel).toBe(label);
});
