/*
 * Lays out the picture components in their sizes and variants, from bundled sources, without state
 * or events. The profile pictures cover several levels and sizes, and the last one has no source,
 * which shows the component without a picture.
 */
import { levelColors } from '../../ui/theme/levelColors';
import { CustomImage, Jersey, ProfilePic, ProgressiveImage } from '../../ui/UiKit';
import { sampleAvatar } from './sampleAvatar';
import { Sample, Section } from './Section';

/**
 * One drawing serves the image samples, both as the thumbnail and as the full picture.
 */
const picture = require('../../imagesv2/ui/warning.svg');

/**
 * The colour and the level are separate props, so the same number has to be given twice: level 28
 * goes with levelColors[28]. A mismatch would still compile and show the wrong colour for the
 * level.
 */
export const Pictures = () => (
  <Section title="Pictures">
    <Sample name="ProfilePic" row>
      <ProfilePic src={sampleAvatar} />
      <ProfilePic src={sampleAvatar} fillColor={levelColors[1]} userLevel={1} />
      <ProfilePic src={sampleAvatar} sm fillColor={levelColors[28]} userLevel={28} />
      <ProfilePic src={sampleAvatar} sm fillColor={levelColors[2]} userLevel={2} matchLobby />
      <ProfilePic src={sampleAvatar} md fillColor={levelColors[7]} userLevel={7} />
      <ProfilePic src={sampleAvatar} md fillColor={levelColors[30]} userLevel={30} />
      <ProfilePic src={sampleAvatar} lg fillColor={levelColors[12]} userLevel={12} />
      <ProfilePic src={sampleAvatar} xl fillColor={levelColors[25]} userLevel={25} matchLobby />
      <ProfilePic md userLevel={1} />
    </Sample>
    <Sample name="CustomImage, Jersey, ProgressiveImage" row>
      <CustomImage source={picture} style={{ width: 80, height: 80 }} />
      <Jersey />
      <Jersey width={50} height={50} />
      <ProgressiveImage
        thumbnailSource={picture}
        source={picture}
        style={{ width: 80, height: 80 }}
      />
      <ProgressiveImage source={picture} withIndicator style={{ width: 80, height: 80 }} />
    </Sample>
  </Section>
);
