/**
 * All components, for the gallery. Screens import the single files, so that they load only what
 * they need.
 */
export { AadharWarnCard } from './account/AadharWarnCard';
export { AlertModal } from './overlays/AlertModal';
export { AnimatedCircularProgressBar } from './AnimatedCircularProgressBar';
export { Badge } from './Badge';
export { SkeletonBlock } from './SkeletonBlock';
export { Button } from './Button';
export { ChatIndicator } from './game/ChatIndicator';
export { Checkbox } from './forms/Checkbox';
export { CircularProgressBar } from './CircularProgressBar';
export { Container } from './layout/Container';
export { Content } from './layout/Content';
export { CountDown } from './game/CountDown';
export { CustomCamera } from './permissions/CustomCamera';
export { CustomImage } from './CustomImage';
export { Delayed } from './layout/Delayed';
export { DotIndicator } from './DotIndicator';
export { DropDownPicker } from './forms/DropDownPicker';
export { EmptyState } from './EmptyState';
export { Body, Header, Left, Right, Title } from './layout/Header';
export { Icon } from './Icon';
export { IconButton } from './IconButton';
export { ImageModal } from './overlays/ImageModal';
export { Indicator } from './Indicator';
export { InputBox } from './forms/InputBox';
export { InputDropDown } from './forms/InputDropDown';
export { InviteLink } from './account/InviteLink';
export { Jersey } from './game/Jersey';
export { KeyboardAware } from './layout/KeyboardAware';
export { LevelBadge } from './game/LevelBadge';
export { LinearProgressBar } from './LinearProgressBar';
export { LineupStatus } from './game/LineupStatus';
export { List } from './layout/List';
export { Loader } from './Loader';
export { LottieLoader } from './animations/LottieLoader';
export { MaintenanceBreak } from './layout/MaintenanceBreak';
export { MarqueeText } from './MarqueeText';
export { OTPTextView } from './forms/OTPTextView';
export { PermissionSetting } from './permissions/PermissionSetting';
export { ProfilePic } from './game/ProfilePic';
export { ProgressiveImage } from './ProgressiveImage';
export { Radiobutton } from './forms/Radiobutton';
export { Screen } from './layout/Screen';
export { Scroll } from './layout/Scroll';
export { Sheet } from './overlays/Sheet';
export { Table, Td, Th, Tr } from './Table';
export { Tabs } from './layout/Tabs';
export { TextView } from './TextView';
export { ToastMessage } from './overlays/ToastMessage';
export { ToggleButton } from './forms/ToggleButton';
export { Tooltip } from './tour/Tooltip';
export { UserRow } from './game/UserRow';
export { WebPage } from './layout/WebPage';
export {
  TouchableOpacityLongPress,
  TouchHighlight,
  TouchOpacity,
  TouchWithoutFeedback,
} from './touchables';
