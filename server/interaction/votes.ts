/*
 * Seeds forty votes and serves them in two ways: as a small web page with a form, and as JSON
 * under the questionnaire path. Both ways hand a submission to answer, which checks it and keeps
 * it in the vote's map of answers. Join status, poll records and statistics are all read from that
 * map, so a submission shows in them without further bookkeeping. The page itself holds no
 * questions: its script fetches the form from the votes route and posts the chosen keys back to
 * the same address.
 */
import type {
  PollRow,
  QuestionnaireDetail,
  QuestionnaireItem,
  QuestionnaireRow,
  QuestionnaireStatistics,
} from '../../src/container/interaction/votes/api';
import { page, type Page } from '../core/paging';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, day, seed, type World } from '../core/world';
import { finishTask } from '../information/tasks';

interface Vote {
  id: string;
  name: string;
  startAt: number;
  endAt: number;
  /** 0 not started, 1 running, 2 ended, 3 withdrawn. */
  status: number;
  items: QuestionnaireItem[];
  /** Whether everybody is asked. */
  open: boolean;
  /** Chosen keys by question, by user id. */
  answers: Map<string, Record<string, string[]>>;
}

const subjects = [
  '职工食堂满意度调查',
  '办公区绿植选择',
  '党员教育培训需求调查',
  '年度活动地点征集',
  '学习时间安排意见',
];

/**
 * Item ids begin with the vote's id, which keeps them distinct across votes although the questions
 * are the same.
 */
const items = (vote: string): QuestionnaireItem[] => [
  {
    id: `${vote}-item-1`,
    name: '您对目前的安排总体是否满意？',
    type: 's_choice',
    choices: ['非常满意', '比较满意', '一般', '不满意'].map((value, place) => ({ key: 'ABCD'[place]!, value })),
  },
  {
    id: `${vote}-item-2`,
    name: '您希望在哪些方面改进？（可多选）',
    type: 'm_choice',
    choices: ['内容', '时间', '地点', '组织形式'].map((value, place) => ({ key: 'ABCD'[place]!, value })),
  },
  {
    id: `${vote}-item-3`,
    name: '您是否愿意参与后续的意见交流？',
    type: 's_choice',
    choices: ['愿意', '暂不参与'].map((value, place) => ({ key: 'AB'[place]!, value })),
  },
];

const votes = seed('votes', (_world, random): Vote[] =>
  Array.from({ length: 40 }, (_, place) => {
    const id = `vote-${place + 1}`;
    // The first two votes are always running; after them the status goes round, so places 2, 3, 4
    // and 5 give ended, withdrawn, not started and running.
    const status = place < 2 ? 1 : place % 4;
    const questions = items(id);
    const answers = new Map<string, Record<string, string[]>>();
    for (let guest = 0; guest < (status ? random.int(0, 40) : 0); guest++) {
      // One key per question, even where several are allowed, but wrapped in a list to match the
      // shape of a submitted answer.
      const chosen: [string, string[]][] = questions.map((item) => [item.id, [random.pick(item.choices).key]]);
      answers.set(`guest-${guest}`, Object.fromEntries(chosen));
    }
    // the member has answered every third of them
    if (place % 3 === 2) answers.set('user-1', Object.fromEntries(questions.map((item) => [item.id, ['A']])));
    // Picks the start by status. Place 4 has status 0 and starts six days ahead; place 2 has
    // status 2, started 32 days ago and, after its 14 days, ended 18 days ago.
    const startAt = [at(place + 2), at(-place - 1), at(-place - 30), at(-place)][status]!;
    return {
      id,
      name: place < subjects.length ? subjects[place]! : `${subjects[place % subjects.length]}（第${place}期）`,
      startAt,
      endAt: startAt + 14 * day,
      status,
      items: questions,
      open: place % 7 !== 6,
      answers,
    };
  }),
);

/**
 * The one way in for answers from the page and from the JSON route. All checks come before the
 * first change, so a refused submission leaves neither an answer nor a finished task behind.
 */
function answer(world: World, id: string, userId: string, chosen: Record<string, string[]>): void {
  const vote = find(votes(world), id, '投票');
  if (vote.status !== 1) throw new Refusal('投票已结束');
  if (vote.answers.has(userId)) throw new Refusal('您已参与过该投票');
  // Catches both a question that is missing from the submission and one with an empty list of
  // keys.
  if (vote.items.some((item) => !chosen[item.id]?.length)) throw new Refusal('请回答所有的题目');
  vote.answers.set(userId, chosen);
  finishTask(world, userId, 'VOTE', id);
}

/**
 * The ampersand has to go first: replaced second, it would turn the fresh &lt; into &amp;lt; and
 * the reader would see the code instead of the sign.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** The page on which members of newer servers answer; it reads the vote and the login from its address. */
const answeringPage = (path: string) => `<!doctype html><html lang="zh"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1"><title>投票调查</title>
<style>body{font:17px sans-serif;margin:16px}label{display:block;padding:12px 0}button{width:100%;height:44px;border:0;background:#E22829;color:#fff;font-size:17px}</style>
<body><form></form><script>
const query = new URLSearchParams(location.hash.split('?')[1]);
const headers = { authorization: query.get('token'), 'content-type': 'application/json' };
const address = '${path}/wap/wj/votes/' + encodeURIComponent(query.get('questionnaireId'));
const form = document.querySelector('form');
const say = (text) => { form.textContent = text; };
fetch(address, { headers }).then((reply) => reply.json()).then(({ success, errorMsg, data }) => {
  if (!success) return say(errorMsg);
  form.innerHTML = data.html + '<button>提交</button>';
  form.onsubmit = async (event) => {
    event.preventDefault();
    const chosen = {};
    for (const [name, value] of new FormData(form)) (chosen[name] ??= []).push(value);
    const reply = await (await fetch(address, { method: 'POST', headers, body: JSON.stringify(chosen) })).json();
    if (reply.success) say('提交成功，感谢您的参与！'); else alert(reply.errorMsg);
  };
});
</script></body></html>`;

/**
 * Builds the inside of the form; the page adds the button. Inputs are named by question id, so the
 * submitted form data group into keys by question, as answer expects.
 */
const formOf = ({ name, items: questions }: Vote) =>
  `<h2>${escaped(name)}</h2>` +
  questions
    .map(({ id, name: question, type, choices }) => {
      const kind = type === 'm_choice' ? 'checkbox' : 'radio';
      const options = choices.map(
        ({ key, value }) => `<label><input type="${kind}" name="${id}" value="${key}"> ${escaped(value)}</label>`,
      );
      return `<p>${escaped(question)}</p>${options.join('')}`;
    })
    .join('');

export function voting({ get, post, open }: Routes): void {
  // Indexed by status. The list below drops status 3 first, for which there is no word here.
  const states = ['DRAFT', 'RELEASE', 'OVER'];
  // The time of answering is not kept in a vote, so recordAt takes the start of the vote for those
  // who have answered and stays undefined for others.
  get<Page<PollRow>>('/api/poll/userRecord/current', (call) =>
    page(
      votes(call.world)
        .filter(({ status }) => status < 3)
        .map(({ id, name, status, startAt, answers }) => ({
          id,
          name,
          status: states[status]!,
          releasedAt: startAt,
          recordAt: answers.has(call.user.id) ? startAt : undefined,
        })),
      call,
    ),
  );
  // Uses no user, because the login stands in the fragment of the address, which a browser does
  // not send to the server. The page's script reads it there and passes it as a header to the two
  // routes below.
  open.get('/wap/wj/', ({ world, c }) => c.html(answeringPage(world.customer.path)));
  get('/wap/wj/votes/:id', ({ world, user, param }) => {
    const vote = find(votes(world), param('id'), '投票');
    // Tells a user who has already answered before the form is shown; answer checks again on
    // submission.
    if (vote.answers.has(user.id)) throw new Refusal('您已参与过该投票，感谢您的支持！');
    return { html: formOf(vote) } as any;
  });
  post('/wap/wj/votes/:id', ({ world, user, param, body }) => answer(world, param('id'), user.id, body));

  const path = '/api/interactive/questionnaire';
  get<Page<QuestionnaireRow>>(`${path}/list`, (call) =>
    page(
      votes(call.world).map(({ id, name, status, startAt, endAt, answers }) => ({
        id,
        name,
        status,
        startAt,
        endAt,
        joinStatus: answers.has(call.user.id) ? 'joined' : 'not_joined',
      })),
      call,
    ),
  );
  get<QuestionnaireDetail>(`${path}/details`, ({ world, user, query }) => {
    const { id, name, status, answers, open: asked } = find(votes(world), query('id'), '投票');
    // Having answered outweighs not being asked. Neither vote-7 nor vote-21 is open: the first
    // gives user-1 not_scope, the second joined, because an answer was seeded for it.
    const joinStatus = answers.has(user.id) ? 'joined' : asked ? 'not_joined' : 'not_scope';
    return { id, name, status, joinStatus };
  });
  get<{ itemList: QuestionnaireItem[] }>(`${path}/item/list`, ({ world, query }) => ({
    itemList: find(votes(world), query('questionnaireId'), '投票').items,
  }));
  get<QuestionnaireStatistics>(`${path}/statistics`, ({ world, query }) => {
    const { name, items: questions, answers } = find(votes(world), query('questionnaireId'), '投票');
    // One entry per person, so count is the number of participants. With multiple choice the
    // counts of the choices can add up to more than that.
    const all = [...answers.values()];
    return {
      questionnaireName: name,
      count: all.length,
      itemStatisticsVOList: questions.map((item) => ({
        name: item.name,
        choiceStatisticsVOList: item.choices.map((choice) => ({
          ...choice,
          count: all.filter((chosen) => chosen[item.id]?.includes(choice.key)).length,
        })),
      })),
    };
  });
  post(`${path}/result/add`, ({ world, user, body }) => {
    const { questionnaireId, itemResultList } = need(body, 'questionnaireId', 'itemResultList');
    // Turns the list of results into a record by question: an entry with itemId q and keys A and B
    // becomes q with the list A, B. If an itemId occurs twice, the later entry wins.
    const chosen = itemResultList.map(({ itemId, keys }: { itemId: string; keys: string[] }) => [itemId, keys]);
    answer(world, questionnaireId, user.id, Object.fromEntries(chosen));
  });
}
