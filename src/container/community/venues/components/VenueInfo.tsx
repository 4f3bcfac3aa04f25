import { Line, OfferSection, Paragraph } from '~/container/community/centres/components/OfferPage';
import type { VenueRecord } from '../api';
import { openingText } from '../times';

/** When a venue is open, what it holds, and what is to be known before booking it. */
export const VenueInfo = ({ venue }: { venue: Partial<VenueRecord> }) => (
  <>
    <OfferSection title="基本信息">
      <Line label="开放时间">{venue.spaceOpenDateList?.map(openingText).join(';')}</Line>
      <Line label="场地地点">{venue.address || '--'}</Line>
      <Line label="场地设施">{venue.facility || '--'}</Line>
      <Line label="容纳人数">{venue.totalCount || '--'}</Line>
    </OfferSection>
    <OfferSection title="预约须知">
      <Paragraph>{venue.advanceNotice || '无'}</Paragraph>
    </OfferSection>
  </>
);

export const aheadText = (venue?: Partial<VenueRecord>): string =>
  `可提前${venue ? (venue.advanceDay ?? 0) : '--'}天预约`;
