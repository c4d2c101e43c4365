import * as t from '../core/actionTypes';
import type { Task } from '../core/store';
import { send } from './send';

export const readAcademyTooltip = (): Task => send({ type: t.READ_ACADEMY_GUIDELINES });

export const CoachMarkSteps = (coachMarkStep: number): Task =>
  send({ type: t.COACHMARKS_STEPS, coachMarkStep });

export const TooltipCoachMarkSteps = (tooltipCoachMarkStep: number): Task =>
  send({ type: t.TOOLTIP_COACHMARKS_STEPS, tooltipCoachMarkStep });

export const setCoachMarks = (): Task => send({ type: t.COACHMARKS_STATUS });

export const setTooltipCoachMarks = (tooltipCoachMarkStatus = false): Task =>
  send({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus });
