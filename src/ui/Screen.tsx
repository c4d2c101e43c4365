import { useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NavigationContext } from '../shell/NavigationService';
import { BackButton } from './BackButton';
import { Container, type ContainerProps } from './Container';
import { Body, Header, Left, Right } from './Header';
import { ScreenToast } from './ScreenToast';
import { TextView } from './TextView';
import { useBackButton } from './useBackButton';

interface TitleBarProps {
  /** One line; cut when it is longer. */
  title?: ReactNode;
  /** A small line under the title. */
  subtitle?: ReactNode;
  /** Shown instead of `subtitle`, where that has to be more than a text. */
  belowTitle?: ReactNode;
  /** Stands at the right of the title: buttons, a balance. */
  right?: ReactNode;
  /** What going back does here, with the header's button and with the phone's. */
  onBack?: () => void;
}

interface ScreenProps extends Omit<ContainerProps, 'style'>, TitleBarProps {
  /** In the place of the whole header; null for none. */
  header?: ReactNode;
  /** The toast comes from below: the page's top says what the user came for. */
  isToastAtBottom?: boolean;
}

/** A whole screen: its header, its content, and what may cover it. */
export function Screen(props: ScreenProps) {
  const { title, subtitle, belowTitle, right, onBack, isToastAtBottom, children, ...rest } = props;
  const bgColor = rest.background ? 'transparent' : undefined;
  const {
    header = <TitleBar {...{ title, subtitle, belowTitle, right, onBack, bgColor }} />,
    ...container
  } = rest;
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
  const navigation = useContext(NavigationContext);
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

const styles = StyleSheet.create({
  content: { flex: 1 },
  right: { width: 'auto', flexDirection: 'row', alignItems: 'center', paddingRight: 8 },
});
