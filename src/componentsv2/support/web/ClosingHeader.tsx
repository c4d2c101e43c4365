import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Body, Header, Left } from '../../../ui/layout/Header';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';

interface ClosingHeaderProps {
  title?: string;
  bgColor?: string;
  onClose: () => void;
}

/** For web pages: its button closes the screen, the phone's back button goes back one page. */
export const ClosingHeader = ({ title, bgColor, onClose }: ClosingHeaderProps) => (
  <Header bgColor={bgColor}>
    <Left>
      <IconButton accessibilityLabel="Close" width={50} height={50} onPress={onClose}>
        <Icon name={icons.close} width={24} height={24} />
      </IconButton>
    </Left>
    <Body>
      <TextView h2 truncate accessibilityRole="header">
        {title}
      </TextView>
    </Body>
  </Header>
);
