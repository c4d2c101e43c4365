import { setUpSignedInUser, testCreators } from '../../test/creators';
import * as t from '../core/actionTypes';
import * as hints from './hints';

const { sandbox } = setUpSignedInUser();

testCreators<typeof hints>(sandbox, {
  readAcademyTooltip: [
    () => hints.readAcademyTooltip(),
    { sent: [{ type: t.READ_ACADEMY_GUIDELINES }] },
  ],
  CoachMarkSteps: [() => hints.CoachMarkSteps(3), { holds: { 'userReducer.coachMarkSteps': 3 } }],
  TooltipCoachMarkSteps: [
    () => hints.TooltipCoachMarkSteps(4),
    { holds: { 'userReducer.tooltipCoachMarkSteps': 4 } },
  ],
  setCoachMarks: [() => hints.setCoachMarks(), { holds: { 'userReducer.coachMarkStatus': false } }],
  setTooltipCoachMarks: [
    () => hints.setTooltipCoachMarks(true),
    { holds: { 'userReducer.tooltipCoachMarkStatus': true } },
  ],
});
