/*
 * A table of component samples, each tying a name to a line of Chinese text and a loader for its
 * module. The loaders are functions, so importing the table runs none of the sample modules; one
 * is evaluated when its load is first called. The order of the array is the order in which a
 * reader of the table meets the entries.
 */
import type { ComponentType } from 'react';

/**
 * Adding a sample takes a file with a default export and an entry here.
 */
interface Section {
  /** Names the file in ./components and the address: /dev/components?section=Rows */
  name: string;
  /**
   * Chinese summary of what the sample demonstrates.
   */
  shows: string;
  /**
   * The path is written out in each entry because the bundler resolves require from a literal
   * string; it can't be put together from name, so the two have to be kept equal by hand.
   */
  load: () => { default: ComponentType };
  /** Draws its own scrolling list over the whole page. */
  fills?: boolean;
}

/**
 * Names serve as keys in the address, so they have to stay unique.
 */
export const sections: Section[] = [
  { name: 'Buttons', shows: '按钮、标签、标题', load: () => require('./components/Buttons') },
  {
    name: 'Widgets',
    shows: '标签、图文、操作表、提问、分享、二维码、图标',
    load: () => require('./components/Widgets'),
  },
  { name: 'Rows', shows: '列表行、滑动操作', load: () => require('./components/Rows') },
  { name: 'Fields', shows: '表单', load: () => require('./components/Fields') },
  { name: 'Bars', shows: '导航栏、搜索栏、水印', load: () => require('./components/Bars') },
  { name: 'TreeList', shows: '五千个组织的树', load: () => require('./components/TreeList'), fills: true },
  { name: 'StatusViews', shows: '加载中、失败、无内容', load: () => require('./components/StatusViews') },
  { name: 'PagedList', shows: '下拉刷新、分页、删除', load: () => require('./components/PagedList'), fills: true },
  {
    name: 'TroubledLists',
    shows: '慢、失败、坏数据、无内容',
    load: () => require('./components/TroubledLists'),
    fills: true,
  },
  { name: 'SearchList', shows: '可以查找的列表', load: () => require('./components/SearchList'), fills: true },
  { name: 'PlainPage', shows: '照常写成的列表，带筛选', load: () => require('./components/PlainPage'), fills: true },
  { name: 'PlainRecord', shows: '照常写成的详情页', load: () => require('./components/PlainRecord'), fills: true },
  { name: 'PlainForm', shows: '照常写成的表单', load: () => require('./components/PlainForm'), fills: true },
  { name: 'Charts', shows: '雷达图、折线图、柱状图、饼图、关系图', load: () => require('./components/Charts') },
  { name: 'RichTexts', shows: '图文内容', load: () => require('./components/RichTexts') },
  { name: 'TabViews', shows: '标签页、轮播', load: () => require('./components/TabViews') },
  { name: 'Pickers', shows: '选择人员、群组、党小组、组织', load: () => require('./components/Pickers') },
  { name: 'TreePickers', shows: '逐级加载的树', load: () => require('./components/TreePickers'), fills: true },
  { name: 'Comments', shows: '评论、点赞', load: () => require('./components/Comments') },
  { name: 'Attachments', shows: '附件、整改措施、长文本', load: () => require('./components/Attachments') },
  { name: 'Pictures', shows: '缓存图片、占位图、长列表', load: () => require('./components/Pictures'), fills: true },
];
