/*
 * Renders a help icon that runs `onPress` if it is given, and otherwise opens the contact page for
 * the user in the store.
 */
import { useSelector } from 'react-redux';

import type { RootState } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import { contactPage } from '../account/contactPage';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { icons } from '../theme/icons';
import { palette } from '../theme/palette';

interface HelpButtonProps {
  onPress?: () => void;
}

export function HelpButton({ onPress }: HelpButtonProps) {
  const user = useSelector((state: RootState) => state.userReducer.userData);
  // `contactPage` runs at the press, not at each render, and gets the user of the latest render.
  const contact = () => NavigationService.navigate('StaticWebView', contactPage(user));
  return (
    <IconButton accessibilityLabel="Help" width={44} height={44} onPress={onPress ?? contact}>
      <Icon name={icons.help} width={25} height={25} fillColor={palette.help} />
    </IconButton>
  );
}
