/*
 * Builds a self-check question paper and turns the answers given on it into scores and a report.
 * For one attendance, scoresOf gathers the score of the own sheet, of the sheets filled in about
 * that person and of the organization's evaluations; reportOf weighs these with two random scores
 * into a total and a grade. A report exists only once all three gathered scores do. Nothing is
 * stored here, so each call works from the current appointment.
 */
import type { PaperAnswer, Paper } from '../../src/component/questions/questions';
import type { CheckupReport } from '../../src/container/party/checkup/api';
import { people } from '../core/people';
import { randomOf } from '../core/random';
import type { World } from '../core/world';
import type { Appointment, Attendance } from './appointments';

const levels = { A: '始终做到', B: '基本做到', C: '有时做到', D: '还没有做到' };
const texts = [
  '按时参加支部组织的“三会一课”和主题党日活动',
  '主动学习党的创新理论，并能联系自己的工作',
  '对照党章党规，经常检视自己的言行',
  '在急难任务面前主动站出来',
  '认真听取身边同事和群众的意见',
  '遵守党的纪律，按时足额交纳党费',
];
/**
 * The questions share 100 points equally, so adding a text changes the weight of each one.
 * Position 5, the last, is the true-or-false question.
 */
export const paper: Paper = {
  id: 'checkup-paper',
  paperName: '党性体检评测',
  paperContent: texts.map((title, place) => ({
    qtype: place === 5 ? 'TRUE_OR_FALSE' : 'SINGLE_CHOICE',
    title,
    choices: levels,
    refId: `q-${place + 1}`,
    score: 100 / texts.length,
  })),
};

const worth: Record<string, number> = { A: 1, B: 0.85, C: 0.6, D: 0.2, T: 1, F: 0 };
const round = (value: number) => Math.round(value * 100) / 100;
/**
 * Answers A, A, B, C, B, T are worth 5.3 of 6, which gives 88.33. The divisor is the number of
 * questions, not of answers, so a skipped question or an unknown letter counts as 0.
 */
const scoreOf = (answers: PaperAnswer[]) =>
  round(answers.reduce((sum, { answer }) => sum + (worth[answer] ?? 0), 0) * (100 / texts.length));

/**
 * Each score stays undefined until its input exists. The sheets in others are keyed by the id of
 * the attendance they judge, and a single one is enough for an exchange score.
 */
export function scoresOf({ attendances }: Appointment, one: Attendance) {
  const about = attendances.flatMap(({ others }) => (others[one.id] ? [scoreOf(others[one.id]!)] : []));
  const due = attendances.filter(({ id, absent }) => id !== one.id && !absent).length;
  const items = one.organization?.evaluations ?? [];
  return {
    self: one.self && scoreOf(one.self),
    exchange: about.length >= Math.min(due, 1) && about.length ? round(average(about)) : undefined,
    about,
    organization: one.organization && round(average(items.map(({ score }) => Number(score)))),
  };
}
/**
 * Dividing by 1 for an empty list gives 0 instead of NaN.
 */
const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

const gradeOf = (score: number) => (score >= 80 ? 'HEALTH' : score >= 60 ? 'SUB_HEALTH' : 'SICKNESS');

/** Of one who has all three scores. */
export function reportOf(world: World, appointment: Appointment, one: Attendance): CheckupReport | undefined {
  const { self, exchange, organization, about } = scoresOf(appointment, one);
  if (self === undefined || exchange === undefined || organization === undefined) return undefined;
  const random = randomOf(one.id);
  const part = (itemScore: number, proportion: number) => ({
    itemScore,
    proportion,
    reportScore: round((itemScore * proportion) / 100),
  });
  // The proportions add up to 100, and the total sums every entry here, so a new entry needs a
  // reportScore and must take its share from the others.
  const parts = {
    selfExam: part(self, 10),
    exchangeExam: { ...part(exchange, 20), evaluationCount: about.length },
    organizationItem: {
      ...part(organization, 40),
      draws: one.organization?.draws ?? 0,
      evaluations: (one.organization?.evaluations ?? []).map(({ name, score }) => ({ name, score: Number(score) })),
    },
    daily: part(random.int(70, 98), 20),
    ai: part(random.int(75, 95), 10),
  };
  // Rounded once more because adding two-decimal numbers can leave a floating-point residue.
  const score = round(Object.values(parts).reduce((sum, { reportScore }) => sum + reportScore, 0));
  const figures = <Name extends string>(names: readonly Name[], from: number) =>
    Object.fromEntries(names.map((name) => [name, random.int(from, 97)])) as Record<Name, number>;
  const abilities = ['cultivation', 'theory', 'style', 'discipline', 'mission', 'politics'] as const;
  const factors = [
    'sociability',
    'tension',
    'selfDiscipline',
    'independence',
    'experiment',
    'apprehension',
    'privateness',
    'fantasy',
    'skepticism',
    'susceptibility',
    'braveness',
    'persistence',
    'excitability',
    'strength',
    'stability',
    'intelligence',
  ] as const;
  return {
    ...parts,
    score,
    healthStatus: gradeOf(score),
    endAt: appointment.endAt,
    username: people(world).all.find(({ id }) => id === one.userId)?.userName,
    suggest:
      '政治意识强，能按时参加组织生活。建议结合岗位多做调查研究，把学习收获转化为服务群众的具体办法；遇到困难时及时与支部沟通。',
    partyAbility: { user: figures(abilities, 60), org: figures(abilities, 70) },
    fourMat: [{ x: random.int(-5, 5), y: random.int(-5, 5) }],
    kte: figures(factors, 30),
  };
}
