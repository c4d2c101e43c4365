import { useEffect, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { fieldsRead } from './panReading';
import type { PanFields } from './records';
import type { Edit } from './useFormDraft';

/** Longer than this, typing is quicker. */
const PATIENCE = 30_000;

/** Has the photo of a PAN card read, and puts what stands on it into the form. */
export function usePanReading(actions: Actions, setFormDataPan: Edit<PanFields>) {
  const [state, setState] = useState<'reading' | 'unclear'>();
  const cancel = useRef<() => void>(undefined);
  useEffect(() => () => cancel.current?.(), []);

  const stop = () => {
    cancel.current?.();
    cancel.current = undefined;
    setState(undefined);
  };
  const read = (image: string) => {
    stop();
    setState('reading');
    const timer = setTimeout(stop, PATIENCE);
    let isStopped = false;
    void actions.kycPanExtract(
      image,
      (result) => {
        clearTimeout(timer);
        if (isStopped) return;
        const found = fieldsRead(result !== 450 && result.ok ? result.data : undefined);
        setState(found === 'unclear' ? found : undefined);
        if (found && found !== 'unclear') setFormDataPan(found);
      },
      (source) => {
        cancel.current = () => {
          isStopped = true;
          clearTimeout(timer);
          source.cancel();
        };
      },
    );
  };
  return { state, read, stop };
}
