import type { PageSource } from '~/component/lists/pageSource';
import { fields, flag } from '~/core/request/fields';
import { paged, type PagedReply } from '~/core/request/paged';

/** How far a branch is with the compulsory courses. */
export interface BranchProgress {
  id: string;
  name: string;
  /** Percent; anything but a number counts as 0, here and below. */
  number?: number;
}

export interface MemberProgress {
  /** Id of the user. */
  id: string;
  name: string;
  number?: number;
  /** From 2.0.0 on, as is `joinStudy`. */
  type?: 'MEMBER' | 'ACTIVIST';
  /** Whether the compulsory courses concern them. */
  joinStudy?: boolean;
}

export interface CourseProgress {
  name: string;
  number?: number;
  createdTime?: number;
}

/** How many belong to a branch, take part in its compulsory courses, and have finished them. */
export interface BranchFigures {
  total?: number;
  joinTotal?: number;
  finishTotal?: number;
  /** The same of the activists, from 2.0.0 on. */
  acTotal?: number;
  acJoinTotal?: number;
  acFinishTotal?: number;
}

export interface MemberFigures {
  /** Compulsory courses, and how many of them are finished. */
  total?: number;
  finish?: number;
}

/** A page of rows that comes with figures about them all. */
export type WithPage<Figures, Row> = Figures & { page: PagedReply<Row> };

const path = '/api/interactive/learnMystudy';

/** The branch that is furthest first. `pages` is the size of a page. */
export const branches = paged<BranchProgress, { name: string }>(({ current, size }, { name }) => ({
  url: `${path}/partyCase`,
  query: { current, pages: size, name },
}));

/** A list that hands the figures of each of its replies to the page. */
const withFigures =
  <Figures, Row>(name: string, idField: string, read?: (row: Row) => Row) =>
  (id: string | undefined, onFigures: (figures: Figures) => void): PageSource<Row> => ({
    ...paged<Row>((page) => ({ url: `${path}/${name}`, query: { ...page, [idField]: id } }), undefined, read)(),
    getStandardData(data: WithPage<Figures, Row>) {
      onFigures(data);
      return data.page;
    },
  });

export const branchMembers = withFigures<BranchFigures, MemberProgress>(
  'branchMember',
  'orgId',
  fields<MemberProgress>({ joinStudy: flag }),
);
export const memberCourses = withFigures<MemberFigures, CourseProgress>('branchStudy', 'userId');
