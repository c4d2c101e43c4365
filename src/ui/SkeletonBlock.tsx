import { View, type DimensionValue } from 'react-native';

interface SkeletonBlockProps {
  width: DimensionValue;
  height: number;
  /** Half its height for a face. */
  radius?: number;
}

/** A piece of the shape of what will come. */
export const SkeletonBlock = ({ width, height, radius = 4 }: SkeletonBlockProps) => (
  <View
    style={{ width, height, borderRadius: radius, backgroundColor: 'rgba(138, 168, 255, 0.12)' }}
  />
);
