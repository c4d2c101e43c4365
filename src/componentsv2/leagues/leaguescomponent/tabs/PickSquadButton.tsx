import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import type { RootState } from '../../../../core/store';
import { Button } from '../../../../ui/Button';
import { useWaitWithTimeout } from '../../../../ui/hooks/useWaitWithTimeout';
import { FloatingFooter } from '../../../../ui/layout/FloatingFooter';
import type { SceneProps } from '../scenes/sceneProps';

interface PickSquadButtonProps extends Pick<SceneProps, 'matchId' | 'sportId' | 'navigation'> {
  /** Undefined until loaded. */
  squadsLength?: number;
}

/** Hidden if the user has the maximum number of squads. */
export function PickSquadButton(props: PickSquadButtonProps) {
  const { matchId, sportId, navigation, squadsLength } = props;
  const maxAllowedSquads = useSelector((state: RootState) => state.leaguesReducer.maxAllowedSquads);
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const isLoading = useWaitWithTimeout(squadsLength === undefined);
  if (isLoading || (squadsLength ?? 0) >= maxAllowedSquads) return null;

  const pick = () => {
    navigation.navigate('PickSquad', { matchId, sportId });
    callAllEvents('create_squad', userId);
  };
  return (
    <FloatingFooter>
      <Button
        primary
        enablethrottle
        shimmerAnimation={isTour && squadsLength === 0}
        label={squadsLength ? `pick squad ${squadsLength + 1}` : 'pick squad'}
        textTransform="uppercase"
        onPress={pick}
      />
    </FloatingFooter>
  );
}
