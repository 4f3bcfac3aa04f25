import type { ContentRecord } from '../../src/container/information/reader/api';
import type { ContentRow, CourseRow } from '../../src/container/study/cards';
import type { Episode } from '../../src/platform/host.types';
import type { Random } from '../core/random';
import { at, seed, type World } from '../core/world';
import { linkType } from '../information/specialArticles';
import { episodesOf, lessonsOf, type Lesson } from './lessons';
import { bookTitles, courseTitles, seriesTitles, vrTitles } from './titles';

/** A lesson of a course, an episode of a series. */
interface Part {
  id: string;
}

interface Item {
  likeCount: number;
  /** Taken back after it was listed. */
  withdrawn?: boolean;
  /** What it consists of, in order; the progress of the whole is that of its parts. */
  parts: Part[];
}

export interface Course extends CourseRow, Item {
  parts: Lesson[];
  teacherId: string;
  description: string;
}

/** An e-book, a VR item or a series: as lists show it, and as the reader opens it. */
export type StudyContent = ContentRow & ContentRecord & Item;

const cover = (id: string) => `/storage/picture/${id}.jpg`;

export const courses = seed('courses', (_world, random): Course[] =>
  courseTitles
    .flatMap(([about, ...names], group) => names.map((name) => ({ name, about, teacherId: `teacher-${group + 1}` })))
    .map(({ name, about, teacherId }, place): Course => {
      const mustStudy = [0, 3, 11, 22, 40].includes(place);
      const id = `course-${place + 1}`;
      return {
        id,
        name,
        picture: place === 8 ? '' : cover(id),
        studyCount: place === 5 ? 0 : random.int(12, 900),
        required: mustStudy,
        requiredForMe: mustStudy,
        likeCount: place === 1 ? 0 : random.int(1, 160),
        description: `《${name}》。${about}`,
        teacherId,
        withdrawn: id === 'course-60',
        parts: lessonsOf(place + 1),
      };
    }),
);

const standard = (id: string, title: string, place: number, random: Random) => ({
  id,
  title,
  coverPicture: cover(id),
  isObligatory: [0, 4, 13].includes(place) ? '1' : '0',
  viewCount: place === 6 ? 0 : random.int(30, 2400),
  discussCount: random.int(0, 40),
  likeCount: place === 2 ? 0 : random.int(1, 200),
  publishedAt: at(-3 * place - 1, '09:30'),
  canDiscuss: place !== 3,
  share: true,
  parts: [],
});

/** `epubs.ts` makes their files; book-12 has none. */
export const books = seed('e-books', (_world, random): StudyContent[] =>
  bookTitles.map(([title, author], place) => {
    const id = `book-${place + 1}`;
    return {
      ...standard(id, title, place, random),
      author,
      typeImg: cover(id),
      origin: '职工书屋',
      channelCode: 'yz',
      channelName: '原著',
      praiseType: 'BOOK',
      files: id === 'book-12' ? [] : [{ origin: `/storage/book/${id}.epub` }],
      withdrawn: id === 'book-30',
    };
  }),
);

/** A series of films, its episodes in order. */
export type Series = StudyContent & { parts: Episode[] };

export const series = seed('series', (_world, random): Series[] =>
  seriesTitles.map(([title, about], place) => ({
    ...standard(`series-${place + 1}`, title, place, random),
    shortTxt: about,
    origin: '澄川党建',
    channelCode: 'sp',
    channelName: '学习视频',
    praiseType: 'VIDEO',
    parts: episodesOf(place + 1),
  })),
);

export const vrItems = seed('vr items', (_world, random): StudyContent[] =>
  vrTitles.map((title, place) => {
    const id = `vr-${place + 1}`;
    return {
      ...standard(id, title, place, random),
      origin: '数字展馆',
      channelCode: 'vr',
      channelName: 'VR',
      praiseType: 'CONSULTATION',
      contentType: linkType,
      externalUrl: `/wap/panorama/${id}`,
    };
  }),
);

/** What the content service holds for studying. */
export const studyContents = (world: World): StudyContent[] => [...books(world), ...series(world), ...vrItems(world)];
