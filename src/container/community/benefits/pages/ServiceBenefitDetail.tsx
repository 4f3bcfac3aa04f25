/*
 * Loads one service by its id and shows its hours, place, phone and audience. The markup doesn't
 * wait for the record: each value falls back to dashes or a default word, and `view` tells
 * `OfferPage` how the request stands.
 */
import { useRecord } from '~/component/status/useRecord';
import { Line, OfferPage, OfferSection, Paragraph } from '~/container/community/centres/components/OfferPage';
import { weekdays } from '~/container/community/centres/weekdays';
import type { PageProps } from '~/navigation/navigation.types';
import { audience, getBenefit, type ServiceBenefitRecord } from '../api';

/** `digits`: the days that are told by name. */
function hoursText(hours: ServiceBenefitRecord['workDay'], digits?: string): string {
  // Without hours the dashes stand for the whole text; otherwise each missing end gets its own, so
  // a start of 09:00 without an end gives "09:00～--". The line for days off passes "67", Saturday
  // and Sunday when Monday is 1.
  if (!hours) return '--';
  const { openRange, startDate, endDate } = hours;
  return `每周${weekdays(openRange, digits)} ${startDate || '--'}～${endDate || '--'}`;
}

/** When and where a service is to be had, and for whom. */
export default function ServiceBenefitDetail({ params: { id = '' } }: PageProps<'ServiceBenefitDetail'>) {
  const { record, view } = useRecord(() => getBenefit(id), { onFailure() {}, renewsOnReturn: true });
  return (
    <OfferPage pictures={record?.carouselList} name={record?.name} subTitle={record?.serviceCenterName} view={view}>
      <OfferSection title="基本信息">
        <Line label="服务时间">{hoursText(record?.workDay)}</Line>
        <Line label="非工作日开放时间">{hoursText(record?.restDay, '67')}</Line>
        <Line label="活动地点">{record?.address || '--'}</Line>
        <Line label="联系电话">{record?.phone || '--'}</Line>
        <Line label="服务对象">{audience(record?.object)}</Line>
      </OfferSection>
      <OfferSection title="服务简介">
        <Paragraph>{record?.intro || '无'}</Paragraph>
      </OfferSection>
    </OfferPage>
  );
}
