import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { blockParentDrag } from '../../../ui/layout/responders';
import { TextView } from '../../../ui/TextView';
import { regular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface CommentBoxProps extends Omit<TextInputProps, 'multiline' | 'style'> {
  /** Shown above the text. */
  label?: string;
  height: number;
  isError?: boolean;
  /** The colour of the text and the border. */
  color?: string;
}

export const CommentBox = ({ label, height, isError, color, ...input }: CommentBoxProps) => (
  <View
    {...blockParentDrag}
    style={[styles.box, { height }, !!color && { borderColor: color }, isError && styles.error]}
  >
    {!!label && (
      <TextView extraSmall opacity={0.6}>
        {label}
      </TextView>
    )}
    <TextInput
      accessibilityLabel={label ?? 'Your feedback'}
      placeholderTextColor={color ?? palette.quiet}
      {...input}
      allowFontScaling={false}
      multiline
      style={[styles.input, noBrowserOutline, !!color && { color }]}
    />
  </View>
);

/** Browsers would show a second border inside the box. */
const noBrowserOutline: object = { outlineStyle: 'none' };

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: palette.divider,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  error: { borderColor: palette.red },
  input: {
    flex: 1,
    padding: 0,
    fontFamily: regular,
    fontSize: 16,
    color: '#FFFFFF',
    textAlignVertical: 'top',
  },
});
