export const batPicture = require('../../../imagesv2/authentication/bat.svg') as number;

export const rotate = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] });

/** In degrees, before the swing. */
export const batAngle = 130;

// Rotates around the shoulder.
export const batStyle = {
  position: 'absolute',
  left: 151,
  top: 412,
  width: 72,
  height: 228,
  transformOrigin: '36px 24px',
} as const;
