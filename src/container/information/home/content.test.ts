/*
 * Checks the conversions from server replies to what the home page shows: greetings, banners and
 * the choice of functions. The store check is mocked and says false until the last test turns it,
 * while MenuManager is the real one, so that test relies on the paths it knows.
 */
import { isAppStoreUser } from '~/core/reviewMode';
import type { DayNotice } from './api';
import { toBanner, toGreetings, toGroups, toShortcuts, type Greetings } from './content';

// Jest lifts this call above the imports, so content.ts already gets the mocked check.
jest.mock('~/core/reviewMode', () => ({ isAppStoreUser: jest.fn(() => false) }));

// A year without names must read like no year at all: { 5: [] } may not leave a sentence that
// congratulates nobody.
it.each<{ reply: DayNotice; shown: Greetings }>([
  {
    reply: { birthday: ['甲', '乙'], anniversary: { 10: ['丙'], 1: ['丁', '戊'] } },
    shown: {
      birthday: '祝贺甲、乙生日快乐！',
      birthdayToastText: '甲、乙',
      anniversary: '祝贺丁、戊加入中国共产党1周年;祝贺丙加入中国共产党10周年;',
      anniversaryToastText: '丁、戊同志入党1周年;丙同志入党10周年;',
    },
  },
  {
    reply: { birthday: [], anniversary: {} },
    shown: { birthday: '', birthdayToastText: '', anniversary: '', anniversaryToastText: '' },
  },
  { reply: {}, shown: { birthday: '', birthdayToastText: '', anniversary: '', anniversaryToastText: '' } },
  {
    reply: { anniversary: { 5: [] } },
    shown: { birthday: '', birthdayToastText: '', anniversary: '', anniversaryToastText: '' },
  },
])('greets as $shown.birthday$shown.anniversary', ({ reply, shown }) => {
  expect(toGreetings(reply)).toEqual(shown);
});

it('a banner of the theme education opens its own page', () => {
  const record = { id: '1', title: '标题', coverPicture: '/a.jpg' };
  expect(toBanner(record)).toMatchObject({ src: expect.stringMatching(/^http.*\/a\.jpg$/), link: 'News' });
  // The undefined overrides the picture of the record, and src must then be empty, not the base
  // address with "undefined" behind it.
  expect(toBanner({ ...record, coverPicture: undefined, origin: 'subjectLearnClient' })).toMatchObject({
    src: '',
    link: 'SubjectLearn',
  });
});

it('leaves out what the app has no page for, and outside apps while a store reviews it', () => {
  const outside = { id: 'o', resName: '邮箱', resPath: 'https://example.com', isThirdApp: true };
  const known = { id: 'k', resPath: 'polls' };
  const unknown = { id: 'u', resPath: 'nothing we know' };
  // The first group keeps one of its two functions; the second has only one without a page, so it
  // must go together with its title.
  const groups = [
    { resName: '办理', resPath: 'group-1', children: [known, unknown] },
    { resName: '空', resPath: 'group-2', children: [unknown] },
    { resName: '第三方应用', resPath: 'thirdAppCollections', children: [outside] },
  ];
  // A function, so that the same input can be converted again after the mock has changed.
  const shown = () => ({
    tiles: toShortcuts([known, unknown, outside]).map(({ id }) => id),
    groups: toGroups(groups).map(({ title, children }) => [title, children.length]),
  });
  expect(shown()).toEqual({
    tiles: ['k', 'o'],
    groups: [
      ['办理', 1],
      ['第三方应用', 1],
    ],
  });
  // The conversions ask anew on each run, so this takes effect at once: the outside tile and the
  // whole third-party group disappear.
  jest.mocked(isAppStoreUser).mockReturnValue(true);
  expect(shown()).toEqual({ tiles: ['k'], groups: [['办理', 1]] });
});
