import * as t from '../core/actionTypes';
import type { Thunk } from '../core/store';
import { dispatchAll } from './dispatchAll';

export const readAcademyTooltip = (): Thunk => dispatchAll({ type: t.READ_ACADEMY_GUIDELINES });

export const CoachMarkSteps = (coachMarkStep: number): Thunk =>
  dispatchAll({ type: t.COACHMARKS_STEPS, coachMarkStep });

export const TooltipCoachMarkSteps = (tooltipCoachMarkStep: number): Thunk =>
  dispatchAll({ type: t.TOOLTIP_COACHMARKS_STEPS, tooltipCoachMarkStep });

export const setCoachMarks = (): Thunk => dispatchAll({ type: t.COACHMARKS_STATUS });

export const setTooltipCoachMarks = (tooltipCoachMarkStatus = false): Thunk =>
  dispatchAll({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus });
