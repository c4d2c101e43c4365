import { TextView } from './TextView';

export const FormAlert = ({ text }: { text: string }) => (
  <TextView extraSmall accessibilityRole="alert" style={{ color: '#FA4D4D' }}>
    {text}
  </TextView>
);

export const TooYoungAlert = () => (
  <FormAlert text="You should be above 18 years old to play in zorvani" />
);
