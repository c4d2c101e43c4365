/*
 * Turns the system's keyboard events into a flag that redraws the component; both listeners are
 * removed when it unmounts.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

export function useIsKeyboardOpen(): boolean {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const opening = Keyboard.addListener('keyboardDidShow', () => setOpen(true));
    const closing = Keyboard.addListener('keyboardDidHide', () => setOpen(false));
    return () => {
      opening.remove();
      closing.remove();
    };
  }, []);
  return isOpen;
}
