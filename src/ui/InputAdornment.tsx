import { ActivityIndicator, StyleSheet } from 'react-native';

import { formPictures } from '../imagesv2/ui/formPictures';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { inputIcons, miscIcons } from './icons';
import type { InputType } from './inputRules';
import { SvgDrawing } from './SvgDrawing';

interface InputAdornmentProps {
  type: InputType;
  /** Type `password`. */
  isHidden: boolean;
  /** A spinner in place of the tick. */
  isChecking?: boolean;
  isAccepted?: boolean;
  /** A magnifier, while there is nothing else to show. */
  showSearchIcon?: boolean;
  /** Type `promo`: a cross to clear the field. */
  canClear?: boolean;
  onPress: () => void;
}

const typesWithAdornment: readonly InputType[] = [
  'password',
  'team_name',
  'referral',
  'promo',
  'clear',
  'paste',
  'search',
  'ifsc',
];
const typesWithSpinner: readonly InputType[] = ['team_name', 'ifsc', 'search'];

export const isAdorned = (type: InputType): boolean => typesWithAdornment.includes(type);

/** What a press does; nothing where the adornment only tells something. */
function getAction({ type, isHidden, canClear }: InputAdornmentProps): string | undefined {
  if (type === 'password') return isHidden ? 'Show password' : 'Hide password';
  if (type === 'paste') return 'Paste';
  return type === 'clear' || (type === 'promo' && canClear) ? 'Clear' : undefined;
}

/** Stands at the right end of a field. */
export function InputAdornment(props: InputAdornmentProps) {
  const { type, isHidden, isChecking, isAccepted, showSearchIcon, canClear, onPress } = props;
  const action = getAction(props);

  const content = (
    <>
      {type === 'password' && (
        <SvgDrawing
          svg={isHidden ? formPictures.eye_open : formPictures.eye_close}
          width={24}
          height={24}
        />
      )}
      {type === 'clear' && (
        <Icon name={miscIcons.backspace} width={24} height={18} fillColor="#fff" />
      )}
      {type === 'paste' && <SvgDrawing svg={formPictures.paste} width={30} height={30} />}
      {isChecking && typesWithSpinner.includes(type) ? (
        <ActivityIndicator size="small" color="#c9c9c9" />
      ) : (
        isAccepted && <SvgDrawing svg={inputIcons.tickIcon} width={24} height={24} />
      )}
      {showSearchIcon && !isChecking && !isAccepted && (
        <Icon name={inputIcons.searchIcon} width={24} height={24} />
      )}
      {type === 'promo' && canClear && (
        <SvgDrawing svg={inputIcons.close} width={14} height={14} style={styles.cross} />
      )}
    </>
  );

  if (!action) return <IconButton style={styles.area}>{content}</IconButton>;
  return (
    <IconButton accessibilityLabel={action} onPress={onPress} style={styles.area}>
      {content}
    </IconButton>
  );
}

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignSelf: 'stretch', minWidth: 44, paddingHorizontal: 10 },
  cross: { marginHorizontal: 5 },
});
