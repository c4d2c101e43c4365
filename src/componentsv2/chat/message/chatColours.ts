/** Messages and names, wherever people talk. */
export const chatColours = {
  own: '#243156',
  rival: '#5956D6',
  name: '#F2C127',
  coach: '#148F17',
  /** On the coach's green, where the other is too dull. */
  coachName: '#FFE066',
} as const;
