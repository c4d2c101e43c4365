import { Platform, type GestureResponderEvent } from 'react-native';

/** In a browser only plain buttons answer to the space bar by themselves. */
export const onSpaceBar = (press: (event: GestureResponderEvent) => void): object | undefined =>
  Platform.select({
    web: {
      onKeyDown: (event: GestureResponderEvent & { key: string }) => {
        if (event.key !== ' ') return;
        event.preventDefault();
        press(event);
      },
    },
  });
