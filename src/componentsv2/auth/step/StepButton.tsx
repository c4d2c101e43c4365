/*
 * Renders a tertiary button with dark text; the remaining button props are spread after
 * `tertiary`, so a caller can override it.
 */
import type { ComponentProps } from 'react';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';

interface StepButtonProps extends Omit<ComponentProps<typeof Button>, 'children'> {
  label: string;
}

/** The one main button of a step. */
export const StepButton = ({ label, ...button }: StepButtonProps) => (
  <Button tertiary {...button}>
    <TextView btnDark>{label}</TextView>
  </Button>
);
