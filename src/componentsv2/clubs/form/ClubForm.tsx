import { useRef, useState } from 'react';
import { type TextInput, StyleSheet, View } from 'react-native';

import { createClubRoom } from '../../../api/chat/clubRooms';
import { callAllEvents } from '../../../core/analytics';
import { withTimeout } from '../../../core/async/withTimeout';
import type { Id } from '../../../core/records/id';
import type { Club } from '../../../core/records/social';
import type { SocialScreenProps } from '../../../shell/wrappers';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { InputBox } from '../../../ui/forms/InputBox';
import { ClubEmblem } from '../../../ui/game/ClubEmblem';
import { LevelBadge } from '../../../ui/game/LevelBadge';
import { useDelayedTrue } from '../../../ui/hooks/useDelayedTrue';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';
import { usePending } from '../../../ui/hooks/usePending';
import { useWaitWithTimeout } from '../../../ui/hooks/useWaitWithTimeout';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { Loader } from '../../../ui/Loader';
import { CustomCamera, type PickedImage } from '../../../ui/permissions/CustomCamera';
import { photoFile } from '../../../ui/permissions/photoFile';
import { TextView } from '../../../ui/TextView';
import { footerStyle } from '../../../ui/theme/footerStyle';
import { Tooltip } from '../../../ui/tour/Tooltip';
import { useMyGraphqlId } from '../../chat/people/useMyGraphqlId';
import { ClubPictureArea } from './ClubPictureArea';
import { validateClubName, validateDescription } from './clubValidation';
import { useTakenNames } from './useTakenNames';

type Host = Pick<SocialScreenProps, 'actions' | 'userReducer' | 'socialReducer'> & {
  navigation: Pick<SocialScreenProps['navigation'], 'leaveFor'>;
};

interface ClubFormProps extends Host {
  from: 'createclub' | 'editclub';
  club?: Pick<Club, 'id' | 'club_name' | 'description' | 'dp' | 'permission'>;
  /** True if something other than the picture has changed. */
  dataChanged?: boolean;
  /** Called with true after each change, and with false after a club was created. */
  setChanged: (isChanged: boolean) => void;
}

const MIN_LEVEL = 2;
const HINT_DELAY = 1000;
const ROOM_TIMEOUT = 5000;

export function ClubForm(props: ClubFormProps) {
  const { userReducer, socialReducer, from, actions } = props;
  const [hasFailed, setFailed] = useState(false);
  const isLoaded = from === 'editclub' || socialReducer.userClubLoaded;
  useEnsureLoaded(isLoaded, async () => setFailed(!(await actions.userClub())));
  const isWaiting = useWaitWithTimeout(!isLoaded && !hasFailed);
  const level = socialReducer.userProfile.level ?? userReducer.userData.level;
  const isLevelLoading = useWaitWithTimeout(level === undefined);
  if (from === 'createclub' && level !== undefined && Number(level) < MIN_LEVEL) {
    return (
      <EmptyState
        imageUrl={require('../../../imagesv2/club/level-2.svg')}
        width={140}
        height={140}
        description="You need to be in Level 2+ to create new club. Meanwhile you can join other clubs."
      />
    );
  }
  if (isWaiting) return <Loader />;
  return <Form {...props} hasLevel={!isLevelLoading} />;
}

function Form(props: ClubFormProps & { hasLevel: boolean }) {
  const { from, club = {}, dataChanged, setChanged, hasLevel, actions, navigation } = props;
  const isNew = from === 'createclub';
  const { id: userId, level } = props.userReducer.userData;
  const chatUserId = useMyGraphqlId();
  const [name, setName] = useState(club.club_name ?? '');
  const [description, setDescription] = useState(club.description ?? '');
  const [needsApproval, setNeedsApproval] = useState(!!club.permission);
  const [picture, setPicture] = useState<PickedImage>();
  const [isCameraOpen, setCameraOpen] = useState(false);
  const [touched, setTouched] = useState({ name: false, description: false });
  const nameCheck = useTakenNames(actions);
  const [isFieldLeft, setFieldLeft] = useState(false);
  const descriptionField = useRef<TextInput>(null);

  // Existing values stay valid, even if they break the current rules.
  const nameError =
    name === club.club_name ? undefined : validateClubName(name, nameCheck.isTaken(name));
  const descriptionError =
    description === club.description ? undefined : validateDescription(description);
  const preview = picture?.uri ?? club.dp;
  const isReady =
    !nameError && !descriptionError && (isNew ? !!preview && hasLevel : !!dataChanged);

  const handleChange = (field: 'name' | 'description', isBlur: boolean) => (text: string) => {
    if (!isBlur) setChanged(true);
    setTouched((current) => ({ ...current, [field]: true }));
    setFieldLeft(isBlur);
    if (field === 'description') return setDescription(text);
    setName(text);
    if (text !== club.club_name) nameCheck.check(text);
  };

  const [ifFocused] = useIfFocused();
  const upload = {
    file_name: picture ? (picture.fileName ?? photoFile(picture).file_name ?? '') : '',
    is_base64: !!picture,
    dp: picture?.source ?? club.dp ?? '',
  };
  const permission = needsApproval ? 1 : 0;

  const [isCreating, create] = usePending(async () => {
    callAllEvents('create_club', userId);
    let id: Id | undefined;
    await actions.createClub(
      { club_name: name, description, permission, ...upload },
      (status, created) => {
        if (status === 200) id = created.id;
      },
    );
    if (id === undefined) return;
    setChanged(false);
    // If this fails, the room is created when the chat is first opened.
    const member = { chatUserId, userId: userId ?? '', clubId: id };
    await withTimeout(createClubRoom(member), ROOM_TIMEOUT).catch(() => {});
    ifFocused(() => navigation.leaveFor('ClubDetail', { clubId: id, JoinClub: true }))();
  });

  const save = async () => {
    const clubId = club.id;
    if (clubId === undefined) return;
    callAllEvents('edit_club', userId);
    const changes = {
      description,
      club_id: clubId,
      ...(name !== club.club_name && { club_name: name }),
      ...(needsApproval !== !!club.permission && ({ permission } as const)),
      ...(upload.dp && upload),
    };
    const saving = actions.editClub(changes);
    navigation.leaveFor('ClubDetail', { clubId, notification: false });
    // Even without a response, the club may have changed.
    await saving;
    void actions.clubDetails(clubId);
  };
  const submit = isNew ? create : save;

  const isHintVisible = useDelayedTrue(
    isFieldLeft && !preview && !!name && !!description,
    HINT_DELAY,
  );
  const [ownClub] = props.socialReducer.userClub;
  // While a club is being created, `ownClub` may be the new one.
  if (isNew && ownClub && !isCreating) {
    return (
      <View style={styles.own}>
        <ClubEmblem picture={ownClub.dp} level={ownClub.admin_level} width={80} />
        <TextView small align="center" style={styles.text}>
          {`You are in ${ownClub.club_name ?? 'a club'} already. Leave it first to create a new club.`}
        </TextView>
        <Button
          primary
          sm
          width={200}
          label="OPEN YOUR CLUB"
          onPress={() => navigation.leaveFor('ClubDetail', { clubId: ownClub.id })}
        />
      </View>
    );
  }
  return (
    <KeyboardAware
      footer={
        <View style={footerStyle}>
          <Button
            primary
            enablethrottle={isNew}
            disabled={!isReady}
            loading={isCreating}
            label={isNew ? (hasLevel ? 'CREATE CLUB' : undefined) : 'SAVE CHANGES'}
            onPress={submit}
          >
            {isNew && !hasLevel && (
              <>
                <TextView btnLight>NEED LEVEL</TextView>
                <LevelBadge level={2} size={20} color="#CE00A4" style={styles.level} />
                <TextView btnLight>TO CREATE</TextView>
              </>
            )}
          </Button>
        </View>
      }
    >
      <View>
        <ClubPictureArea
          preview={preview}
          level={level}
          onPress={() => {
            setFieldLeft(false);
            setCameraOpen(true);
          }}
        />
        {isHintVisible && (
          <View style={styles.hint}>
            <Tooltip text="Upload Club DP" placement="top" top={1} width={128} />
          </View>
        )}
      </View>
      <View style={styles.fields}>
        <InputBox
          type="team_name"
          label="Enter Club Name"
          maxLength={20}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => descriptionField.current?.focus()}
          value={name}
          onChange={handleChange('name', false)}
          onBlur={handleChange('name', true)}
          showValidationError={touched.name && !!nameError}
          validationError={nameError}
        />
        <InputBox
          inputRef={descriptionField}
          label="Enter Club description"
          maxLength={50}
          returnKeyType="done"
          onSubmitEditing={() => isReady && submit()}
          value={description}
          onChange={handleChange('description', false)}
          onBlur={handleChange('description', true)}
          showValidationError={touched.description && !!descriptionError}
          validationError={descriptionError}
        />
        <Checkbox
          label="Need permission for others to join"
          active={needsApproval}
          onChange={(isChecked) => {
            setChanged(true);
            setNeedsApproval(isChecked);
          }}
        />
      </View>
      {isCameraOpen && (
        <CustomCamera
          setImage={(image) => {
            setPicture(image);
            setCameraOpen(false);
          }}
          changeStatus={() => setCameraOpen(false)}
        />
      )}
    </KeyboardAware>
  );
}

const styles = StyleSheet.create({
  own: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  text: { maxWidth: 280 },
  level: { marginHorizontal: 4 },
  hint: { position: 'absolute', left: '50%', top: 120, marginLeft: -64 },
  fields: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
});
