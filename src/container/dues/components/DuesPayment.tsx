import { monthLabel } from '../money';
import { DuesForm } from './DuesForm';
import { MonthWheels } from './MonthWheels';

export { PAYTYPE } from '../api';

/** For servers below 2.0.0: one range of months, paid ones included. */
export const DuesPayment = () => (
  <DuesForm
    MonthChooser={MonthWheels}
    monthTitle="待交年月"
    describe={(months) =>
      [...new Set([months[0], months.at(-1)].map((month) => month && monthLabel(month)))].join(' - ')
    }
    isClosed={() => false}
    noMonth="请选择交费年月"
  />
);
