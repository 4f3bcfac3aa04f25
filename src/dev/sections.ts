import type { ComponentType } from 'react';

interface Section {
  /** Names the file in ./components and the address: /dev/components?section=Lists */
  name: string;
  shows: string;
  load: () => { default: ComponentType };
  /** Draws its own scrolling list over the whole page. */
  fills?: boolean;
}

export const sections: Section[] = [
  { name: 'StatusViews', shows: '加载中、失败、无内容', load: () => require('./components/StatusViews') },
  { name: 'PagedList', shows: '下拉刷新、分页、删除', load: () => require('./components/PagedList'), fills: true },
];
