import { ActivityIndicator, StyleSheet } from 'react-native';

import { formPictures } from '../../imagesv2/ui/formPictures';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { SvgDrawing } from '../SvgDrawing';
import { inputIcons, miscIcons } from '../theme/icons';
import type { InputType } from './inputRules';

interface InputAdornmentProps {
  type: InputType;
  /** For type `password`: whether the text is masked. */
  isHidden: boolean;
  /** Shows a spinner instead of the tick. */
  isChecking?: boolean;
  isAccepted?: boolean;
  /** Shows a magnifier while there is neither spinner nor tick. */
  showSearchIcon?: boolean;
  /** For type `promo`: shows a cross that clears the field. */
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

/** The accessibility label of the action. Undefined if the adornment cannot be pressed. */
function getAction({ type, isHidden, canClear }: InputAdornmentProps): string | undefined {
  if (type === 'password') return isHidden ? 'Show password' : 'Hide password';
  if (type === 'paste') return 'Paste';
  return type === 'clear' || (type === 'promo' && canClear) ? 'Clear' : undefined;
}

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
