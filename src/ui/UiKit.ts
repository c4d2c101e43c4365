/**
 * All components, for the gallery. Screens import the single files, so that they load only what
 * they need.
 */
export { AadharWarnCard } from './AadharWarnCard';
export { AlertModal } from './AlertModal';
export { AnimatedCircularProgressBar } from './AnimatedCircularProgressBar';
export { Badge } from './Badge';
export { SkeletonBlock } from './SkeletonBlock';
export { Button } from './Button';
export { ChatIndicator } from './ChatIndicator';
export { Checkbox } from './Checkbox';
export { CircularProgressBar } from './CircularProgressBar';
export { Container } from './Container';
export { Content } from './Content';
export { CountDown } from './CountDown';
export { CustomCamera } from './CustomCamera';
export { CustomImage } from './CustomImage';
export { Delayed } from './Delayed';
export { DotIndicator } from './DotIndicator';
export { DropDownPicker } from './DropDownPicker';
export { EmptyState } from './EmptyState';
export { Body, Header, Left, Right, Title } from './Header';
export { Icon } from './Icon';
export { IconButton } from './IconButton';
export { ImageModal } from './ImageModal';
export { Indicator } from './Indicator';
export { InputBox } from './InputBox';
export { InputDropDown } from './InputDropDown';
export { InviteLink } from './InviteLink';
export { Jersey } from './Jersey';
export { KeyboardAware } from './KeyboardAware';
export { LevelBadge } from './LevelBadge';
export { LinearProgressBar } from './LinearProgressBar';
export { LineupStatus } from './LineupStatus';
export { List } from './List';
export { Loader } from './Loader';
export { LottieLoader } from './LottieLoader';
export { MaintenanceBreak } from './MaintenanceBreak';
export { MarqueeText } from './MarqueeText';
export { OTPTextView } from './OTPTextView';
export { PermissionSetting } from './PermissionSetting';
export { ProfilePic } from './ProfilePic';
export { ProgressiveImage } from './ProgressiveImage';
export { Radiobutton } from './Radiobutton';
export { Screen } from './Screen';
export { Scroll } from './Scroll';
export { Sheet } from './Sheet';
export { Table, Td, Th, Tr } from './Table';
export { Tabs } from './Tabs';
export { TextView } from './TextView';
export { ToastMessage } from './ToastMessage';
export { ToggleButton } from './ToggleButton';
export { Tooltip } from './Tooltip';
export { UserRow } from './UserRow';
export { WebPage } from './WebPage';
export {
  TouchableOpacityLongPress,
  TouchHighlight,
  TouchOpacity,
  TouchWithoutFeedback,
} from './touchables';
