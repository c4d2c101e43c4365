import { Pressable, StyleSheet, View } from 'react-native';

import type { Decision } from '../../../api/clubs';
import { formatIndianCurrency } from '../../../core/format/currency';
import type { ClubJoinRequest } from '../../../core/records/social';
import { Avatar } from '../../../ui/Avatar';
import { useSubmit } from '../../../ui/hooks/usePending';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { icons, miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface ClubJoinRequestCardProps {
  request: ClubJoinRequest;
  /** False if the request was answered or withdrawn. */
  isPending: boolean;
  /** Undefined if the user has not decided, or if the response was lost. */
  decision?: Decision;
  onPress: () => void;
  decide: (decision: Decision) => Promise<unknown>;
}

const decisionTexts = { approved: 'Accepted', rejected: 'Rejected' } as const;

export function ClubJoinRequestCard(props: ClubJoinRequestCardProps) {
  const { request, isPending, decision, onPress, decide } = props;
  const { team_name: name, profile_photo_small: photo, matches_played: played = 0 } = request;
  const [isRejecting, reject] = useSubmit(() => decide('rejected'));
  const [isAccepting, accept] = useSubmit(() => decide('approved'));
  const isBusy = !isPending || isRejecting || isAccepting;
  const result = decision ? decisionTexts[decision] : 'No longer waiting';
  return (
    <View style={styles.card}>
      <Pressable accessibilityRole="button" onPress={onPress} style={styles.person}>
        <Avatar lg src={photo} />
        <View style={styles.texts}>
          <TextView smallBold truncate>
            {name}
          </TextView>
          <TextView extraSmall truncate opacity={0.6}>
            {isPending ? `Played ${formatIndianCurrency(played)} matches` : result}
          </TextView>
        </View>
      </Pressable>
      <IconButton
        accessibilityLabel={`Reject ${name}`}
        width={44}
        height={44}
        disabled={isBusy}
        onPress={reject}
        bgColor={palette.lightforeground}
        style={[styles.button, isBusy && styles.busy]}
      >
        <Icon name={icons.close} width={20} height={20} fillColor={palette.red} />
      </IconButton>
      <IconButton
        accessibilityLabel={`Accept ${name}`}
        width={44}
        height={44}
        disabled={isBusy}
        onPress={accept}
        bgColor={palette.buttonGreen}
        style={[styles.button, isBusy && styles.busy]}
      >
        <Icon name={miscIcons.tickWhite} width={24} height={24} fillColor={palette.ink} />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 8,
    marginHorizontal: 16,
    marginBottom: 8,
  },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  button: { borderRadius: 8 },
  busy: { opacity: 0.4 },
});
