import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

export function useIsKeyboardOpen(): boolean {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const showListener = Keyboard.addListener('keyboardDidShow', () => setOpen(true));
    const hideListener = Keyboard.addListener('keyboardDidHide', () => setOpen(false));
    return () => {
      showListener.remove();
      hideListener.remove();
    };
  }, []);
  return isOpen;
}
