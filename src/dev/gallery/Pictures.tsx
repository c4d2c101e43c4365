import { levelColors } from '../../ui/levelColors';
import { CustomImage, Jersey, ProfilePic, ProgressiveImage } from '../../ui/UiKit';
import { Sample, Section } from './Section';

const picture = require('../../imagesv2/ui/warning.svg');
const face = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80"><path fill="#25355F" d="M0 0h80v80H0z"/><circle cx="40" cy="32" r="14" fill="#F8AA1F"/><path d="M12 80a28 28 0 0 1 56 0z" fill="#00CE22"/></svg>',
)}`;

export const Pictures = () => (
  <Section title="Pictures">
    <Sample name="ProfilePic" row>
      <ProfilePic src={face} />
      <ProfilePic src={face} sm fillColor={levelColors[2]} userLevel={2} />
      <ProfilePic src={face} md fillColor={levelColors[7]} userLevel={7} />
      <ProfilePic src={face} lg fillColor={levelColors[12]} userLevel={12} />
      <ProfilePic src={face} xl fillColor={levelColors[25]} userLevel={25} matchLobby />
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
