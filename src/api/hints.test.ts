import { setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import * as hints from './hints';

const { sandbox } = setUpSignedInUser();

testActionCreators<typeof hints>(sandbox, {
  readAcademyTooltip: [
    () => hints.readAcademyTooltip(),
    { dispatched: [{ type: t.READ_ACADEMY_GUIDELINES }] },
  ],
  CoachMarkSteps: [() => hints.CoachMarkSteps(3), { state: { 'userReducer.coachMarkSteps': 3 } }],
  TooltipCoachMarkSteps: [
    () => hints.TooltipCoachMarkSteps(4),
    { state: { 'userReducer.tooltipCoachMarkSteps': 4 } },
  ],
  setCoachMarks: [() => hints.setCoachMarks(), { state: { 'userReducer.coachMarkStatus': false } }],
  setTooltipCoachMarks: [
    () => hints.setTooltipCoachMarks(true),
    { state: { 'userReducer.tooltipCoachMarkStatus': true } },
  ],
});
