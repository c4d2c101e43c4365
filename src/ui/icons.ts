export const inputIcons = {
  tickIcon: '',
  searchIcon: '',
  close: '',
};

export const miscIcons = {
  exclamation: '',
  exclamationFill: '',
  tickWhite: '',
  doubleTick: '',
  camera_flip: '',
  close: '',
  academy: '',
  backspace: '',
  paste: '',
  swapMask: '',
  quesitonMask: '',
  ZVLogo: '',
};

export const badgeIcons = {
  level: '',
  camera: '',
};

export const profileIcons = {
  tickIcon: '',
  closeIcon: '',
  xpBadge: '',
  closeIconTransparent: '',
  verifiedIcon: '',
  notVerifiedIcon: '',
  infoFillIcon: '',
  lock: '',
  questionMark: '',
};

export const icons = {
  addUser: '',
  back: '',
  backspace: '',
  close: '',
  closeIcon: '',
  deleteIcon: '',
  downArrow: '',
  download: '',
  edit: '',
  footballpoint: '',
  ground: '',
  help: '',
  infoIcon: '',
  leftArrow: '',
  level: '',
  linkHistory: '',
  logoutIcon: '',
  more: '',
  points: '',
  refresh: '',
  rightArrow: '',
  share: '',
  wallet: '',
  weekly: '',
  withdraw10: '',
  xpBadge: '',
};

export const arrowIcons = {
  arrowLeft: '',
  arrowRight: '',
};
