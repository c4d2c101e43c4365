/*
 * Shows tooltips in place and opens the guided tour cards on request. The tooltips are laid out
 * with fixed texts and positions. The tour parts are driven by two optional states: a choice sets
 * one, the matching component mounts while it is set, and the component's own hide callback clears
 * it again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FullScreenModal } from '../../ui/overlays/FullScreenModal';
import { palette } from '../../ui/theme/palette';
import { BubbleTooltip } from '../../ui/tour/BubbleTooltip';
import { CoachMarkStepCard } from '../../ui/tour/CoachMarkStepCard';
import { DashboardCoachMark } from '../../ui/tour/DashboardCoachMark';
import { TalkBubbleTooltip } from '../../ui/tour/TalkBubbleTooltip';
import { TooltipStepHeader } from '../../ui/tour/TooltipStepHeader';
import { TextView, Tooltip } from '../../ui/UiKit';
import { Choices, Sample, Section } from './Section';

/**
 * The literal types from "as const" give the step state its union, so a name that is not in this
 * list does not compile. The same array supplies the choices, so a step added here can be chosen
 * at once.
 */
const steps = ['Dashboard', 'PickSquad', 'JoinLeague', 'JoinedLeague'] as const;

export function Hints() {
  // Undefined means that no card is shown. Choosing "PickSquad" mounts the card for that step, and
  // hideFullview sets the state back to undefined.
  const [step, setStep] = useState<(typeof steps)[number]>();
  // Choosing "Offer" sets 1 and "First step" sets 2. From phase 1 the coach mark can move itself
  // on to 2 through coachMarkAnimation, without being unmounted, as the modal stays while the
  // phase is 1 or 2. Both numbers are truthy, which the check before the modal relies on; a phase
  // 0 would not open it.
  const [phase, setPhase] = useState<1 | 2>();

  // The two tour parts have separate states, so closing one leaves the other as it is.
  return (
    <Section title="Hints">
      <Sample name="Tooltip">
        <View style={styles.area}>
          <Tooltip text="Tap a match" placement="bottom" top={30} left={20} width={120} />
          <Tooltip text="Your squads" placement="top" top={30} right={20} width={120} animation />
        </View>
      </Sample>
      <Sample name="TalkBubbleTooltip">
        <View style={[styles.area, styles.spread]}>
          <TalkBubbleTooltip
            text="👇 Select a match here"
            placement="bottom"
            width={170}
            arrow={{ right: 75 }}
          />
          <TalkBubbleTooltip text="Tap here to join the league" placement="right" width={130} />
        </View>
      </Sample>
      <Sample name="BubbleTooltip">
        <View style={[styles.area, styles.spread]}>
          <BubbleTooltip style={{ width: 145 }}>
            <TextView small align="center" style={{ color: '#000' }}>
              2 offers for this match
            </TextView>
          </BubbleTooltip>
          <BubbleTooltip placement="bottom" delay={400} style={{ width: 145 }}>
            <TextView small align="center" style={{ color: '#000' }}>
              Comes after 400 ms
            </TextView>
          </BubbleTooltip>
        </View>
      </Sample>
      <Sample name="TooltipStepHeader">
        <TooltipStepHeader currentIndex={1} />
        <TooltipStepHeader currentIndex={2} />
        <TooltipStepHeader currentIndex={3} />
      </Sample>
      <Choices name="The coach's tour" choices={steps} onChoose={setStep} />
      <Choices
        name="The coach on the dashboard"
        choices={['Offer', 'First step']}
        onChoose={(choice) => setPhase(choice === 'Offer' ? 1 : 2)}
      />
      {step && <CoachMarkStepCard component={step} hideFullview={() => setStep(undefined)} />}
      {phase && (
        <FullScreenModal transparent>
          <DashboardCoachMark
            coachMarkPhase={phase}
            teamname="AshaXI"
            coachMarkHeight={160}
            coachMarkAnimation={() => setPhase(2)}
            hideCoachMark={() => setPhase(undefined)}
          />
        </FullScreenModal>
      )}
    </Section>
  );
}

/**
 * The area has a fixed height because the tooltips in the first sample are placed by top, left and
 * right offsets rather than one after the other.
 */
const styles = StyleSheet.create({
  area: { height: 110, backgroundColor: palette.darkforeground },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
