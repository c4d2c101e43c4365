import type { PlayerForm } from '../../../core/records/statistics';
import { TextView } from '../../../ui/TextView';
import { DepartmentChart } from './DepartmentChart';
import { PointsChart } from './PointsChart';

interface FormChartsProps {
  playerForm: PlayerForm;
}

const MIN_MATCHES = 5;

/** Each chart is hidden if the player has too little data for it. */
export function FormCharts({ playerForm }: FormChartsProps) {
  const { total_points: points = [], department = {}, form: isInForm = false } = playerForm;
  const matches = [...points].reverse();
  const shares = Object.values(department).map(({ percentage = 0 }) => percentage);
  return (
    <>
      {matches.length >= MIN_MATCHES && (
        <>
          <Title>Recent match Points</Title>
          <PointsChart
            key={points.map(({ total_points }) => total_points).join()}
            {...{ matches, isInForm }}
          />
        </>
      )}
      {shares.some((share) => share > 0) && (
        <>
          <Title>Points in department</Title>
          <DepartmentChart key={shares.join()} departments={department} />
        </>
      )}
    </>
  );
}

export const Title = ({ children }: { children: string }) => (
  <TextView h3 accessibilityRole="header" ph={16} pt={16} pb={8}>
    {children}
  </TextView>
);
