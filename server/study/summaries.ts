import type { LearningSummaryRecord } from '../../src/container/study/api';
import { find, type Routes } from '../core/routes';
import { seed } from '../core/world';

const released = { type: 'summary-type-1', typeName: '学习心得', status: 'RELEASE', files: [] };

const learningSummaries = seed('learning summaries', (): LearningSummaryRecord[] => [
  {
    ...released,
    id: 'summary-1',
    theme: '从一次入户走访谈群众工作方法',
    txtType: 'RTF',
    content:
      '<h3>一、走访中的三个发现</h3><p>提前打电话约时间，比直接上门更受欢迎；<b>先听后记</b>，比边问边填表更能听到真话。</p>' +
      '<p><img src="/storage/picture/summary-1.jpg"></p><h3>二、下一步打算</h3><ol><li>每周走访两户；</li><li>问题当天录入、三天内答复。</li></ol>',
  },
  {
    ...released,
    id: 'summary-2',
    theme: '第三季度学习小结',
    txtType: 'TXT',
    content: '本季度完成微课学习十二节，参加集中研讨三次。\n收获最大的是学会了用群众的话讲政策。',
  },
]);

export function summaries({ get }: Routes): void {
  get<LearningSummaryRecord>('/api/summary/:id', ({ world, param }) =>
    find(learningSummaries(world), param('id'), '学习总结'),
  );
}
