/*
 * Serves 32 made-up services of the service centres, singly or as a list that can be narrowed to
 * one centre. Each record copies its centre's name when it is seeded, and nothing here changes the
 * records afterwards.
 */
import type { ServiceBenefitRecord } from '../../src/container/community/benefits/api';
import { page, type Page } from '../core/paging';
import { find, since, type Routes } from '../core/routes';
import { seed } from '../core/world';
import { centres } from './centres';

interface Benefit extends ServiceBenefitRecord {
  /**
   * Kept beside the centre's name so that the list can be filtered by centre.
   */
  centreId: string;
}

const kinds = [
  ['免费理发', '由志愿理发师轮流服务，请提前十分钟到场取号。'],
  ['法律咨询', '执业律师现场解答婚姻、继承、劳动合同等问题，请携带相关材料。'],
  ['图书借阅', '凭身份证办理借阅证，每次可借三册，借期一个月。'],
  ['血压测量', '随到随测，工作人员会帮助记录每次的数值。'],
  ['证件复印', '每人每天十页以内免费。'],
  ['党员关系转接咨询', '解答组织关系转接、党费交纳等问题。'],
] as const;

const benefits = seed('benefits', (world): Benefit[] =>
  Array.from({ length: 32 }, (_, place) => {
    const [name, intro] = kinds[place % kinds.length]!;
    // 11 and 60 share no factor, so the 32 services fall on 32 different centres: place 6 gives 66
    // % 60 = 6, which is centre-7. The remainder relies on 60 centres being there.
    const centre = centres(world)[(place * 11) % 60]!;
    const picture = (more: string) => ({ id: more, coverUrl: `/storage/picture/benefit-${place}${more}.jpg` });
    // Optional data is missing at fixed places: place 8 has no address, place 6 no pictures and
    // place 3 no restDay.
    return {
      id: `benefit-${place + 1}`,
      name,
      centreId: centre.id,
      serviceCenterName: centre.name,
      address: place % 9 === 8 ? '' : `${centre.name}一楼${(place % 4) + 1}号窗口`,
      phone: `0900-5557${String(place).padStart(3, '0')}`,
      object: place % 6 === 5 ? 'party' : 'all',
      workDay: { openRange: place % 2 ? '1,3,5' : '1-5', startDate: '09:00', endDate: '17:00' },
      restDay: place % 3 ? { openRange: '6,7', startDate: '10:00', endDate: '15:00' } : undefined,
      intro,
      coverList: place % 7 === 6 ? [] : [picture('')],
      carouselList: place % 7 === 6 ? undefined : [picture(''), picture('-2')],
    };
  }),
);

/** What the service centres do for whoever comes. */
export function convenienceServices({ get }: Routes): void {
  get<Page<ServiceBenefitRecord>>('/api/service/benefit/list', (call) => {
    since(call.world, '2.0.0');
    const centre = call.query('serviceCenterId');
    return page(
      benefits(call.world).filter(({ centreId }) => !centre || centreId === centre),
      call,
    );
  });
  get<ServiceBenefitRecord>('/api/service/benefit/getById', ({ world, query }) =>
    find(benefits(world), query('id'), '便民服务'),
  );
}
