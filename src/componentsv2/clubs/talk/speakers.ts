import type { TalkState } from '../../../api/clubTalk/talkState';
import { sameId, type Id } from '../../../core/records/id';

const MIN_VOLUME = 10;

/** The volume report uses the id 0 for the phone's own user. */
export const isSpeaking = ({ speakers }: TalkState, id: Id | undefined, isViewer: boolean) =>
  speakers.some(
    ({ uid, volume }) => volume > MIN_VOLUME && (sameId(uid, id) || (isViewer && uid === 0)),
  );

export const isMuted = ({ muted }: TalkState, id: Id | undefined): boolean =>
  muted.some((uid) => sameId(uid, id));
