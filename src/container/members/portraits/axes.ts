/** Sides of party spirit, in the order of a member's own portrait. */
export const virtues = {
  cultivation: '道德修养',
  theory: '理论修养',
  style: '作风修养',
  discipline: '法纪修养',
  mission: '宗旨修养',
  politics: '政治修养',
} as const;
/** The order in which organisations are compared. */
export const organisationVirtues = ['theory', 'politics', 'mission', 'cultivation', 'style', 'discipline'] as const;

export const factors = {
  sociability: '乐群性',
  tension: '紧张性',
  selfDiscipline: '自律性',
  independence: '独立性',
  experiment: '实验性',
  apprehension: '忧虑性',
  privateness: '世故性',
  fantasy: '幻想性',
  skepticism: '怀疑性',
  susceptibility: '敏感性',
  braveness: '敢为性',
  persistence: '有恒性',
  excitability: '兴奋性',
  strength: '恃强性',
  stability: '稳定性',
  intelligence: '聪慧性',
} as const;

/** Values in the order of their axes; nothing where the server has none. */
export const along = <Field extends string>(
  fields: readonly Field[],
  values?: Partial<Record<Field, number>>,
): (number | undefined)[] => fields.map((field) => values?.[field]);
export const fieldsOf = <Axes extends object>(axes: Axes) => Object.keys(axes) as (keyof Axes & string)[];
