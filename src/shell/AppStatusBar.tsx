import { Platform, StatusBar } from 'react-native';

interface Props {
  visible?: boolean;
}

/** Screens have the whole display for themselves unless one asks for the phone's status bar. */
export const AppStatusBar = ({ visible = false }: Props) => (
  <StatusBar
    backgroundColor="#0c0c1a"
    barStyle="light-content"
    hidden={Platform.OS === 'ios' || !visible}
  />
);
