import { useEffect, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { canReadPan, parsePanReading } from './parsePanReading';
import type { PanFields } from './proofFields';
import type { Edit } from './useFormDraft';

/** In ms. After that, typing the details is quicker. */
const TIMEOUT = 30_000;

/** Sends the photo of a PAN card to the server, and fills the form with what it has read. */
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
    if (!canReadPan()) return;
    setState('reading');
    const timer = setTimeout(stop, TIMEOUT);
    let isStopped = false;
    void actions.kycPanExtract(
      image,
      (result) => {
        clearTimeout(timer);
        if (isStopped) return;
        const fields = parsePanReading(result !== 450 && result.ok ? result.data : undefined);
        setState(fields === 'unclear' ? fields : undefined);
        if (fields && fields !== 'unclear') setFormDataPan(fields);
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
