import { Platform, StatusBar } from 'react-native';

interface Props {
  visible?: boolean;
}

/** Hides the phone's status bar, unless a screen asks for it. */
export const AppStatusBar = ({ visible = false }: Props) => (
  <StatusBar
    backgroundColor="#0c0c1a"
    barStyle="light-content"
    hidden={Platform.OS === 'ios' || !visible}
  />
);
