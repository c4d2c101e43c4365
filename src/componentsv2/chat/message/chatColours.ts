export const chatColours = {
  own: '#243156',
  rival: '#5956D6',
  name: '#F2C127',
  coach: '#148F17',
  /** `name` has too little contrast on the coach's green. */
  coachName: '#FFE066',
} as const;
