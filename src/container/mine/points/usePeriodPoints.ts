import { useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { dayjs } from '~/core/timeUtils';
import { getPeriodPoints, type PeriodPoints } from './api';

/** The user's points with those of one year. Each `choose` asks anew; a late reply for an earlier choice is dropped. */
export function usePeriodPoints() {
  const [chosen, setChosen] = useState(() => ({ date: new Date(), round: 0 }));
  /** null when it couldn't be had. */
  const [yearData, setYearData] = useState<PeriodPoints | null>();
  const year = dayjs(chosen.date).format('YYYY');

  useEffect(() => {
    let current = true;
    getPeriodPoints(year).then(
      (points) => {
        if (current) setYearData(points);
      },
      (error: Error) => {
        if (!current) return;
        Toast.fail(failureText(error));
        setYearData((known) => known ?? null);
      },
    );
    return () => {
      current = false;
    };
  }, [year, chosen]);

  const choose = (date: Date) => setChosen(({ round }) => ({ date, round: round + 1 }));
  /** For the ranking below: it takes along what couldn't be had. */
  const retry = () => yearData === null && setChosen((held) => ({ ...held }));
  return { year, round: chosen.round, yearData, choose, retry };
}
