import {
  type FunctionComponent,
  memo,
  type PropsWithChildren,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { palette } from '../../ui/palette';
import { Layer, Layers } from './Layer';
import type { StackName } from './routes';
import type { Entry } from './rules';
import { type Transition, transitionEasing, transitionOf } from './transitions';

/** The one entry that is on its way: coming in on top, or going although the stack has dropped it. */
interface Moving {
  entry: Entry;
  transition: Transition;
  leaves: boolean;
}

interface Drawn {
  entries: readonly Entry[];
  moving?: Moving;
}

/** What moves when the stack changes; whatever is on its way goes on when only params have changed. */
function redraw(stack: StackName, before: Drawn, entries: readonly Entry[]): Drawn {
  const old = before.entries.at(-1);
  const top = entries.at(-1);
  if (!old || !top) return { entries };
  if (old.key === top.key) return { ...before, entries };

  const leaves = before.entries.some(({ key }) => key === top.key);
  const entry = leaves ? old : top;
  const transition = transitionOf(stack, entry);
  return { entries, moving: transition && { entry, transition, leaves } };
}

interface CardProps extends PropsWithChildren {
  /** Given while this very card is on its way. */
  moving?: Moving;
  onSettled: () => void;
}

function Card({ moving, onSettled, children }: CardProps) {
  const window = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(moving ? 0 : 1));
  const settled = useEffectEvent(onSettled);

  useLayoutEffect(() => {
    if (!moving) {
      // Another entry may have covered it before it had quite arrived.
      progress.setValue(1);
      return;
    }
    const { transition, leaves } = moving;
    const timing = Animated.timing(progress, {
      toValue: leaves ? 0 : 1,
      duration: transition.duration,
      easing: transitionEasing,
      useNativeDriver: Platform.OS !== 'web',
    });
    timing.start(({ finished }) => {
      if (finished) settled();
    });
    return () => timing.stop();
  }, [moving, progress]);

  return (
    <Animated.View
      pointerEvents={moving ? 'none' : 'auto'}
      style={[styles.card, moving?.transition.style(progress, window)]}
    >
      {children}
    </Animated.View>
  );
}

interface Props {
  stack: StackName;
  entries: readonly Entry[];
  screen: FunctionComponent<{ entry: Entry }>;
}

/** Draws one stack: the top entry, and below it, hidden but alive, all the others. */
export const EntryStack = memo(function EntryStack({ stack, entries, screen: Screen }: Props) {
  const [drawn, setDrawn] = useState<Drawn>({ entries });
  if (drawn.entries !== entries) setDrawn(redraw(stack, drawn, entries));
  const { moving } = drawn;
  const settle = () =>
    setDrawn((now) => (now.moving === moving ? { ...now, moving: undefined } : now));

  const all = moving?.leaves ? [...entries, moving.entry] : entries;
  return (
    <Layers>
      {all.map((entry, index) => {
        const depth = all.length - 1 - index;
        const display = moving && depth < 2 ? 'moving' : depth === 0 ? 'still' : 'hidden';
        return (
          <Layer key={entry.key} display={display}>
            <Card moving={moving?.entry.key === entry.key ? moving : undefined} onSettled={settle}>
              <Screen entry={entry} />
            </Card>
          </Layer>
        );
      })}
    </Layers>
  );
});

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: palette.background },
});
