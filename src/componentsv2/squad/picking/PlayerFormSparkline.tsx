import { memo } from 'react';
import Svg, { Line, Polyline } from 'react-native-svg';

import { palette } from '../../../ui/theme/palette';
import { getSparklinePoints, type RecentForm } from './findPlayerForm';

const width = palette.windowWidth < 375 ? 56 : 72;

export const PlayerFormSparkline = memo(function PlayerFormSparkline({ isUp, points }: RecentForm) {
  return (
    <Svg width={width} height={40} viewBox="4 0 72 44" preserveAspectRatio="none">
      <Line
        x1={5}
        y1={40}
        x2={75}
        y2={40}
        stroke="#fff"
        strokeOpacity={0.2}
        strokeDasharray="5 8"
        strokeLinecap="round"
      />
      <Polyline
        points={getSparklinePoints(points)}
        transform="translate(10 5)"
        fill="none"
        stroke={isUp ? palette.buttonGreen : palette.red}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
});
