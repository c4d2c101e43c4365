import { useState } from 'react';

import { sameId, type Id } from '../../core/records/id';
import type { ClubMember } from '../../core/records/social';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { EmptyState } from '../../ui/EmptyState';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { usePending } from '../../ui/hooks/usePending';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { TextView } from '../../ui/TextView';
import { getChosenIds, noChoices, type Candidate } from './choosing/choices';
import { ChoiceTable } from './choosing/ChoiceTable';

const toCandidates = (members: readonly ClubMember[], captain?: Id): Candidate[] =>
  members.flatMap(({ id, team_name: name, profile_photo_small: photo, level }) =>
    id === undefined || sameId(id, captain) ? [] : [{ id, name, photo, level }],
  );

export function ClubKick(props: LeagueScreenProps<Routes['ClubKick']>) {
  const { navigation, actions, socialReducer } = props;
  const { clubId } = navigation.state.params ?? {};
  const { members = [], admin_id: captain } = socialReducer.clubDetails;
  const [rows, setRows] = useState(() => toCandidates(members, captain));
  const [choices, setChoices] = useState(noChoices);
  const [isConfirming, setConfirming] = useState(false);

  const [ifFocused] = useIfFocused();
  const leave = ifFocused(() => navigation.leaveFor('ClubDetail', { clubId, notification: false }));
  const [isRemoving, remove] = usePending(async () => {
    if (await actions.clubKick(clubId ?? '', getChosenIds(choices, rows))) return leave();
    // Some members may have left, or only the response was lost.
    await actions.clubDetails(clubId ?? '', (members) => {
      const remaining = toCandidates(members, captain);
      setRows(remaining);
      setChoices((current) => ({ ids: getChosenIds(current, remaining), isAll: false }));
    });
  });
  const hasRows = rows.length > 0;
  return (
    <Screen title="Kick Members">
      {hasRows && (
        <TextView mv={12} mh={16}>
          Select whom to Remove from club
        </TextView>
      )}
      <ChoiceTable
        title="To:"
        {...{ rows, choices }}
        onChange={setChoices}
        empty={
          <EmptyState
            imageUrl={require('../../imagesv2/standings/no_rivals.svg')}
            height={100}
            description={"You don't have club members. \n Invite your rivals into your club"}
          >
            <Button
              primary
              sm
              width={200}
              borderRadius={4}
              label="INVITE RIVALS TO CLUB"
              fontSize={12}
              onPress={() => navigation.navigate('ClubInvite', { clubId })}
            />
          </EmptyState>
        }
      />
      {hasRows && (
        <FooterButton
          label="KICK SELECTED PLAYERS"
          disabled={choices.ids.length === 0}
          loading={isRemoving}
          onPress={() => setConfirming(true)}
        />
      )}
      {isConfirming && (
        <AlertModal
          alertModalText={`You have been selected ${choices.ids.length} member(s). Are you sure want to delete?`}
          cancelText="No"
          cancelAction={() => setConfirming(false)}
          confirmText="Yes"
          confirmAction={() => {
            setConfirming(false);
            remove();
          }}
        />
      )}
    </Screen>
  );
}
