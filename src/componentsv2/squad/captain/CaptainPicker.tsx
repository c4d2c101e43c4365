import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { actions } from '../../../api';
import type { Player } from '../../../core/records/squad';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { StepFooter } from '../picking/StepFooter';
import { useIsInactive } from '../picking/useIsInactive';
import { useSquad } from '../selection/SquadContext';
import { RolesHint, SupersubTip } from './CaptainHints';
import { CaptainRow } from './CaptainRow';
import { CaptainTitles, type Tip } from './CaptainTitles';
import { getCaptainCandidates } from './getCaptainCandidates';
import { SupersubIntroSheet } from './SupersubIntroSheet';
import { useFirstVisit } from './useFirstVisit';

interface CaptainPickerProps {
  /** All players of the match. They have more fields than the picks. */
  allPlayers: readonly Player[];
  isPoorBroadcastMatch: boolean;
  createSquad: () => void;
  saveSquadLoading: boolean;
  isTour: boolean;
  tourStep: number;
}

const INACTIVITY_TIMEOUT = 5000;
const CREATE_SQUAD_STEP = 2;

export function CaptainPicker(props: CaptainPickerProps) {
  const { allPlayers, isPoorBroadcastMatch, isTour } = props;
  const picks = useSquad((squad) => squad.picks);
  const rules = useSquad((squad) => squad.rules);
  const isReady = useSquad(
    ({ captain, viceCaptain, selectedSuperSub }) =>
      !!captain && !!viceCaptain && (!rules.isImpact || !!selectedSuperSub?.id),
  );
  const isUntouched = useSquad(({ captain, viceCaptain }) => !captain && !viceCaptain);
  const players = useMemo(
    () => getCaptainCandidates(allPlayers, { picks }, rules),
    [allPlayers, picks, rules],
  );

  const [tip, setTip] = useState<Tip>();
  const endTip = useCallback(() => setTip(undefined), []);
  const [isHelpOpen, setHelpOpen] = useState(false);
  const [isFirstTime, endFirstTime] = useFirstVisit('cricketsupersub', !!rules.isImpact);
  const [isInactive, touchHandlers] = useIsInactive(isTour ? INACTIVITY_TIMEOUT : 0);
  const isKabaddi = rules.sport === 'kabaddi';

  const save = () => {
    props.createSquad();
    if (isTour && props.tourStep === CREATE_SQUAD_STEP) actions.TooltipCoachMarkSteps(3);
  };

  return (
    <View {...touchHandlers} style={styles.step}>
      {rules.isImpact && (
        <View style={styles.heading}>
          <TextView
            smallBold
            truncate
            fontSize={palette.windowWidth < 375 ? 13 : 14}
            accessibilityRole="header"
          >
            Choose your Captain, Vice Captain &amp; SuperSub
          </TextView>
          <IconButton
            width={44}
            height={44}
            accessibilityLabel="What are they?"
            onPress={() => setHelpOpen(true)}
          >
            <Icon name={icons.help} fillColor={palette.help} width={20} height={20} />
          </IconButton>
        </View>
      )}
      <TextView extraSmallLight ph={16} pb={8} pt={rules.isImpact ? 0 : 12}>
        Select Captain -{' '}
        <TextView extraSmallBold style={styles.twice}>
          {'2x pts '}
        </TextView>
        and Vice Captain -
        <TextView extraSmallBold style={styles.more}>
          1.5x pts
        </TextView>
      </TextView>
      <CaptainTitles isImpact={!!rules.isImpact} tip={tip} setTip={setTip} />
      <View style={styles.list}>
        <Scroll>
          {players.map((player) => (
            <CaptainRow key={player.id} {...{ player, isPoorBroadcastMatch }} onChoose={endTip} />
          ))}
        </Scroll>
        {isInactive && isUntouched && isTour && <RolesHint isImpact={!!rules.isImpact} />}
      </View>
      <StepFooter
        hint={
          isReady && isTour && (isKabaddi ? 'Now tap here to proceed' : 'Nice! Now save your squad')
        }
      >
        <Button
          primary
          enablethrottle
          shimmerAnimation={isReady && isTour}
          loading={props.saveSquadLoading}
          disabled={!isReady}
          label={isKabaddi ? 'Proceed' : 'save squad'}
          textTransform="uppercase"
          onPress={save}
        />
      </StepFooter>
      {tip === 'help' && <SupersubTip onClose={endTip} />}
      <SupersubIntroSheet
        subStartState={(isFirstTime && 3) || (isHelpOpen && 4) || undefined}
        sportType="cricket"
        onClosed={() => {
          if (isFirstTime) setTip('help');
          endFirstTime();
          setHelpOpen(false);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  heading: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 4,
  },
  twice: { color: '#ff5d27' },
  more: { color: '#f6ba61' },
  list: { flex: 1 },
});
