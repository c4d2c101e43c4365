/*
 * Builds a page from a header, its content and a toast area, all inside `Container`. The title
 * props feed the default `TitleBar`, while the remaining ones, such as those for maintenance, pass
 * on to `Container`.
 */
import { useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NavigationContext } from '../../shell/NavigationService';
import { useBackButton } from '../hooks/useBackButton';
import { ScreenToast } from '../overlays/ScreenToast';
import { TextView } from '../TextView';
import { BackButton } from './BackButton';
import { Container, type ContainerProps } from './Container';
import { Body, Header, Left, Right } from './Header';

interface TitleBarProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  /** Rendered below the title, if `subtitle` needs more than text. */
  belowTitle?: ReactNode;
  right?: ReactNode;
  /** Replaces the default action of the header's back button and the phone's. */
  onBack?: () => void;
}

interface ScreenProps extends Omit<ContainerProps, 'style'>, TitleBarProps {
  /** Replaces the whole header. Null hides it. */
  header?: ReactNode;
  /** Shows toasts at the bottom, if the top of the page must stay readable. */
  isToastAtBottom?: boolean;
}

export function Screen(props: ScreenProps) {
  const { title, subtitle, belowTitle, right, onBack, isToastAtBottom, children, ...rest } = props;
  // Lets the background show through the title bar. Without one, undefined selects the default
  // colour of `Header`. A `bgColor` prop colours only the container.
  const bgColor = rest.background ? 'transparent' : undefined;
  // A default applies only to undefined, which is why null hides the header.
  const {
    header = <TitleBar {...{ title, subtitle, belowTitle, right, onBack, bgColor }} />,
    ...container
  } = rest;
  // The result is true only if `onBack` exists and has replaced the default action.
  useBackButton(() => {
    onBack?.();
    return !!onBack;
  });

  return (
    <Container {...container}>
      {header}
      <View style={styles.content}>{children}</View>
      <ScreenToast isAtBottom={isToastAtBottom} />
    </Container>
  );
}

function TitleBar(props: TitleBarProps & { bgColor?: string }) {
  const { title, subtitle, belowTitle, right, onBack, bgColor } = props;
  // `goBack` is handed over without its object, so it must work without `this`. If there is no
  // navigation, the button gets undefined.
  const navigation = useContext(NavigationContext);
  // The extra content needs more than the usual height. Undefined selects the default of `Header`.
  return (
    <Header bgColor={bgColor} height={belowTitle ? 72 : undefined}>
      <Left>
        <BackButton onPress={onBack ?? navigation?.goBack} />
      </Left>
      <Body>
        <TextView h2 truncate accessibilityRole="header">
          {title}
        </TextView>
        {!!subtitle && (
          <TextView extraSmall truncate opacity={0.8}>
            {subtitle}
          </TextView>
        )}
        {belowTitle}
      </Body>
      <Right customStyle={styles.right}>{right}</Right>
    </Header>
  );
}

/**
 * The automatic width replaces the fixed 50 points of the slot, so several buttons fit side by
 * side.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  right: { width: 'auto', flexDirection: 'row', alignItems: 'center', paddingRight: 8 },
});
