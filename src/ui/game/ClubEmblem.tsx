import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { ClipPath, Image, Path, Rect } from 'react-native-svg';

import { SvgDrawing } from '../SvgDrawing';
import { levelColor } from '../theme/levelColors';

/** For a `viewBox` of 80 × 106. */
export const hexagon = 'M40 1.5L78.5 27.5V78.5L40 104.5L1.5 78.5V27.5Z';

const leaf = 'M0 0C2.5-3.6 7-3.8 10.5 0 7 2.4 2.5 2.4 0 0z';
const toDegrees = (angle: number) => (angle * 180) / Math.PI;

/** Pairs of leaves along an arc that opens upwards, each smaller than the last. */
const leaves = Array.from({ length: 7 }, (_, index) => {
  const angle = ((7 + index * 11.5) * Math.PI) / 180;
  const position = [45 + 37 * Math.sin(angle), 2 + 27 * Math.cos(angle)].map((x) => x.toFixed(1));
  const along = toDegrees(Math.atan2(-27 * Math.sin(angle), 37 * Math.cos(angle)));
  return [-34, 34].map(
    (turn) =>
      `<path d="${leaf}" fill="#fff" transform="translate(${position.join(' ')}) rotate(${Math.round(along + turn)}) scale(${1 - index * 0.05})"/>`,
  );
})
  .flat()
  .join('');
const laurel = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 35.5">${leaves}<g transform="translate(90 0) scale(-1 1)">${leaves}</g></svg>`;

interface ClubEmblemProps {
  picture?: string;
  /** The captain's XP level, which determines the colour of the frame. */
  level?: number;
  /** The width of the hexagon. The laurel is wider. */
  width: number;
}

export function ClubEmblem({ picture, level, width }: ClubEmblemProps) {
  const clip = useId();
  const color = levelColor(level);
  const laurelWidth = width * 1.43;
  return (
    <View style={[styles.emblem, { width: laurelWidth, height: width * 1.5 }]}>
      <Svg width={width} height={(width * 106) / 80} viewBox="0 0 80 106">
        <ClipPath id={clip}>
          <Path d={hexagon} />
        </ClipPath>
        <Rect width={80} height={106} fill="#25355f" clipPath={`url(#${clip})`} />
        {!!picture && (
          <Image
            href={{ uri: picture }}
            width={80}
            height={106}
            preserveAspectRatio="xMidYMid slice"
            clipPath={`url(#${clip})`}
          />
        )}
        <Path d={hexagon} fill="none" stroke={color} strokeWidth={3} strokeLinejoin="round" />
      </Svg>
      <SvgDrawing
        svg={laurel}
        width={laurelWidth}
        height={(laurelWidth * 35.5) / 90}
        fill={color}
        style={styles.laurel}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  emblem: { alignItems: 'center' },
  laurel: { position: 'absolute', left: 0, bottom: 0 },
});
