import { TextView } from '../TextView';
import { communityGuidelines } from './communityGuidelines';
import { OkayModal } from './OkayModal';

interface CommunityGuidelinesModalProps {
  visible: boolean;
  /** The parent unmounts the modal after its closing animation. */
  cancelAction: () => void;
}

export const CommunityGuidelinesModal = (props: CommunityGuidelinesModalProps) => (
  <OkayModal {...props} title="Zorvani Gaming Community Guidelines">
    {communityGuidelines.map(({ heading, paragraphs }) => [
      heading && (
        <TextView key={heading} smallBold>
          {heading}
        </TextView>
      ),
      ...paragraphs.map((paragraph) => (
        <TextView key={paragraph} small opacity={0.8}>
          {paragraph}
        </TextView>
      )),
    ])}
  </OkayModal>
);
