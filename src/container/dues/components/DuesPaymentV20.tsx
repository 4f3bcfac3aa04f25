import { statusOf } from '../money';
import { DuesForm } from './DuesForm';
import { MonthGrid, yearMonthOf } from './MonthGrid';

export { PAYTYPE } from '../api';

/** For servers from 2.0.0 on: any months that are not paid. */
export const DuesPaymentV20 = () => (
  <DuesForm
    MonthChooser={MonthGrid}
    monthTitle="选择交费月份"
    monthsBelow
    describe={(months) => months.map(yearMonthOf).join('、')}
    isClosed={(month) => statusOf(month) === 'paid'}
    noMonth="请选择交费月份"
  />
);
