/*
 * Answers questions about one party branch: its introduction, leaders, groups, members and reward
 * counts. People come from the shared list, filtered by orgId, while posts, scores and missing
 * values follow from a row's position. The same list therefore gives the same answer each time,
 * gaps included.
 */
import type { BranchLeader, BranchMember, OrgIntro, PartyGroup } from '../../src/container/members/branch/api';
import type { RewardCountRecord } from '../../src/container/members/rewards/api';
import { page, type Page } from '../core/paging';
import { people, type Person } from '../core/people';
import { find, type Routes } from '../core/routes';

/**
 * place is the index in the list being mapped, not a trait of the person, who may have a phone
 * number in one list and none in another. Index 5 lacks the number, index 4 the picture and index
 * 29 both.
 */
const member = ({ id, userName, cellphone, avatar }: Person, place: number): BranchMember => ({
  id,
  userName,
  cellphone: place % 6 === 5 ? '' : cellphone,
  avatar: place % 5 === 4 ? '' : avatar,
});

/** One of three lines, one of several pages with pictures, one hostile. */
const intros = [
  (name: string) => `<p>${name}成立于2012年，现有党员二十余名。</p><p>欢迎新同志！</p>`,
  (name: string) =>
    Array.from(
      { length: 12 },
      (_, place) =>
        `<h3>${place + 1}．${name}的这一年</h3><p>支部坚持每月一次主题党日、每季度一次党课，组织党员到社区参加志愿服务，帮助困难群众解决实际问题。</p>${place % 4 ? '' : `<img src="/storage/picture/branch-${place}.jpg">`}`,
    ).join(''),
  (name: string) =>
    `<style>body{display:none}</style><script>document.title='x'</script><p onclick="alert(1)">${name}：学习、服务、创新!</p><img src="x" onerror="alert(2)"><iframe src="https://example.com"></iframe>`,
];

export function branches({ get }: Routes): void {
  get<OrgIntro>('/api/org/getOrgIntro', ({ world, query }) => {
    const { orgs } = people(world);
    const { orgName } = find(orgs, query('orgId'), '组织');
    // The organisation's position picks the text: position 4 gives 4 % 3 = 1, the long one with
    // pictures.
    return { orgName, orgIntro: intros[orgs.findIndex(({ id }) => id === query('orgId')) % intros.length]!(orgName) };
  });
  get<BranchLeader[]>('/api/org/leaderGroup/leaderListApp', ({ world, query }) => {
    // One entry for each of the five people at most that slice(1, 6) lets through. The empty last
    // entry turns into an empty postList.
    const posts = ['支部书记', '组织委员', '宣传委员兼纪检委员', '青年委员', ''];
    return people(world)
      .all.filter(({ orgId }) => orgId === query('orgId'))
      .slice(1, 6)
      .map(({ userName, avatar, cellphone: phoneNum }, place) => ({
        userName,
        avatar,
        phoneNum: place === 3 ? '' : phoneNum,
        postList: posts[place] ? [posts[place]] : [],
      }));
  });
  get<PartyGroup[]>('/api/org/party/:id/groups', ({ world, param }) => {
    const all = people(world).all.filter(({ orgId }) => orgId === param('id'));
    // People at even positions go to the first group and those at odd ones to the second; the
    // third stays empty. The scores come out as 1280, 0 and 1280 - 2 * 345 = 590.
    return ['第一党小组', '第二党小组', '青年突击队党小组（负责重点项目攻关与志愿服务）'].map((name, place) => ({
      id: `${param('id')}-group-${place + 1}`,
      name,
      score: place === 1 ? 0 : 1280 - place * 345,
      users: place === 2 ? [] : all.filter((_person, at) => at % 2 === place).map(member),
    }));
  });
  get<Page<BranchMember>>('/api/member/myself', (call) => {
    const { orgId } = call.user;
    const own = people(call.world).all.filter(
      (person) => person.orgId === orgId && person.userName.includes(call.query('searchValue')),
    );
    // Mapped before paging, so place runs through the whole result and the gaps don't start anew
    // on each page.
    return page(own.map(member), call);
  });
  get<RewardCountRecord>('/api/rewardPunishments/count', ({ query }) => ({
    REWARDS: 23,
    PUNISH: query('orgId') ? 1 : 0,
  }));
}
