/*
 * Registers everything the study area adds to the app: pages, tabs, store slices and sagas go to
 * `defineArea` in one call, which runs when this module is loaded. The two `declare module` blocks
 * at the end tell the compiler about the same things, so that navigation and state are typed
 * elsewhere without importing this module. A new page therefore needs two entries, one under
 * `pages` and one in `Routes`, with the same name.
 */
import { all } from 'redux-saga/effects';
import { lazyPage, page } from '~/component/lazyPage';
import type { PagerQuestion, Paper } from '~/component/questions/questions';
import { listOf, loaders, recordOf } from '~/core/request/loading';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import { mineTypes as types } from '../mine/types';
import { ownCourses } from './courses/api';
import type { StudyExamDetailRecord, StudyExamRecord } from './exams/api';
import { examSlices } from './exams/store';
import { checkMyself, studyExam } from './exams/tasks';
import { courseKnowledge } from './knowledge/api';
import type { Knowledge } from './knowledge/knowledgeGraph';
import { studySlices } from './store';
import type { SummaryRow, SummaryStatus } from './summaries/api';
import type { UploadMediaParams } from './summaries/pages/UploadMediaPage';
import { studyJob } from './tasks';

// Each `require` stands inside a function, so a page's module is evaluated only once that function
// is called, not when the area is defined. The paths have to be literal strings, since the bundler
// resolves them while building. "BOOK" and "Book" are two different pages, told apart by case
// alone: one lies under books, the other under knowledge.
defineArea('study', {
  pages: {
    // catalogues
    MicroLessonList: page(() => require('./feed/pages/MicroLessonList'), titleOr('微课')),
    BookList: page(() => require('./feed/pages/BookList'), titleOr('原著')),
    StudyVR: page(() => require('./feed/pages/StudyVR'), titleOr('VR')),
    VideoList: page(() => require('./feed/pages/VideoList'), titleOr('视频')),
    // courses and series
    CourseDetail: page(() => require('./courses/pages/CourseDetail'), titleOr('学习视频')),
    CourseExam: page(() => require('./courses/pages/CourseExam'), '在线考试'),
    LearnVideos: page(() => require('./courses/pages/LearnVideos'), titleOr('学习视频')),
    // e-books
    BOOK: page(() => require('./books/pages/BOOK'), { header: null }),
    BookTransitionPage: page(() => require('./books/pages/BookTransitionPage'), titleOr('原著')),
    // study records
    MyStudy: page(() => require('./records/pages/MyStudy'), titleOr('我的学习')),
    Studying: page(() => require('./records/pages/Studying'), titleOr('学习记录')),
    // the question of the day
    StudySignInPage: page(() => require('./signIn/pages/StudySignInPage'), titleOr('学习签到')),
    // exams
    StudyExam: page(() => require('./exams/pages/StudyExam'), titleOr('学习考试')),
    StudyExamTransitionPage: page(() => require('./exams/pages/StudyExamTransitionPage'), titleOr('考试')),
    StudyExamDetail: page(() => require('./exams/pages/StudyExamDetail'), { header: null }),
    StudyExamPage: page(() => require('./exams/pages/StudyExamPage'), titleOr('学习考试')),
    StudyExamEnd: page(() => require('./exams/pages/StudyExamEnd'), titleOr('学习考试')),
    Answer: page(() => require('./exams/pages/Answer'), titleOr('答案')),
    CheckMyself: page(() => require('./selfCheck/pages/CheckMyself'), titleOr('对照自检')),
    CheckMyselfExam: page(() => require('./selfCheck/pages/CheckMyselfExam'), titleOr('对照自检')),
    // summaries
    LearningSummaryList: page(() => require('./summaries/pages/LearningSummaryList'), titleOr('学习总结')),
    EditLearningSummary: page(() => require('./summaries/pages/EditLearningSummary'), titleOr('新增')),
    LearningSummaryPortrait: page(() => require('./summaries/pages/LearningSummaryPortrait'), {
      header: null,
      gesturesEnabled: false,
    }),
    UploadMediaPage: page(() => require('./summaries/pages/UploadMediaPage'), titleOr('上传附件')),
    // how far branches and members are
    LearningStatisticsList: page(() => require('./statistics/pages/LearningStatisticsList'), { header: null }),
    LearningStatistics: page(() => require('./statistics/pages/LearningStatistics'), titleOr('学习统计')),
    V20LearningStatistics: page(() => require('./statistics/pages/V20LearningStatistics'), titleOr('学习统计')),
    UserLearningStatistics: page(() => require('./statistics/pages/UserLearningStatistics'), titleOr('学习统计')),
    Knowledge: page(() => require('./knowledge/pages/Knowledge'), '知识图谱'),
    Book: page(() => require('./knowledge/pages/Book'), '读书'),
  },
  tabs: {
    Study: lazyPage(() => require('./feed/pages/StudyTab')),
    V20LearnTab: lazyPage(() => require('./feed/pages/V20LearnTab')),
  },
  slices: {
    ...studySlices,
    ...examSlices,
    personKnowledge: recordOf(types.GET_PERSON_KNOWLEDGE),
    waitStudy: listOf(types.GET_WAIT_STUDY),
    startStudy: listOf(types.GET_START_STUDY),
    completeStudy: listOf(types.GET_COMPLETE_STUDY),
  },
  tasks: [
    studyJob,
    studyExam,
    checkMyself,
    function* root() {
      // The action types match those of the slices above: a loader asks under a type, and the
      // slice made for that type keeps the answer. Changing a type in one place only would part
      // the two. The three course lists share `ownCourses` and differ by type; `all` runs the
      // loaders side by side.
      yield all(
        loaders([
          { type: types.GET_PERSON_KNOWLEDGE, ask: courseKnowledge },
          { type: types.GET_WAIT_STUDY, ask: ownCourses },
          { type: types.GET_START_STUDY, ask: ownCourses },
          { type: types.GET_COMPLETE_STUDY, ask: ownCourses },
        ]),
      );
    },
  ],
});

/**
 * Merges with the `Routes` of the navigation module, adding to it rather than replacing it. It
 * exists for the compiler alone and leaves no trace at run time.
 */
declare module '~/navigation/routes' {
  interface Routes {
    /**
     * `NoParams` marks pages that need nothing handed over to open. The names of the four
     * catalogues are also the `address` values in `loadLearnFeed`, which are typed as `RouteName`,
     * so renaming one here shows up there as a type error.
     */
    MicroLessonList: NoParams;
    BookList: NoParams;
    StudyVR: NoParams;
    VideoList: NoParams;
    CourseDetail: { id?: string; title?: string };
    /** `fun_refresh` runs some time after the test was handed in. */
    CourseExam: { id?: string; fun_refresh?: () => void };
    LearnVideos: { id?: string; title?: string };
    /** The book lies on the phone. `typeImg`: its cover. */
    BOOK: { id: string; data?: { title?: string; author?: string; typeImg?: string } };
    BookTransitionPage: { id?: string; title?: string };
    MyStudy: NoParams;
    Studying: NoParams;
    StudySignInPage: NoParams;
    StudyExam: { title?: string };
    StudyExamTransitionPage: { id?: string; title?: string };
    /** `fromItem`: what is known of the exam so far. */
    StudyExamDetail: { title?: string; fromItem?: Partial<StudyExamRecord> };
    /** `changeDone` hears that the paper is in. */
    StudyExamPage: {
      /**
       * The fuller detail record, while `StudyExamDetail` and `StudyExamEnd` take a
       * `StudyExamRecord`. `Partial` means that any field may be absent, so the page cannot count
       * on one being filled.
       */
      fromItem?: Partial<StudyExamDetailRecord>;
      title?: string;
      /**
       * A string, not a boolean: a bare truth test would take "false" for true.
       */
      userAnonymous?: string;
      /**
       * A live function among the parameters, so they cannot be written out as JSON and read back
       * whole.
       */
      changeDone?: () => void;
    };
    StudyExamEnd: { title?: string; fromItem?: Partial<StudyExamRecord> };
    /** `hiddenJiexi`: without explanations. */
    Answer: { questions?: PagerQuestion[]; title?: string; hiddenJiexi?: boolean };
    CheckMyself: { title?: string };
    /**
     * Takes the whole paper along, where `CheckMyself` is opened with no more than a title.
     */
    CheckMyselfExam: { data?: Paper; title?: string };
    LearningSummaryList: NoParams;
    /** Without an `id` it begins a new one. `refreshCell` is told what was saved. */
    EditLearningSummary: {
      id?: string;
      title?: string;
      /**
       * `theme` and `typeName` are both strings, so the compiler does not notice if a caller swaps
       * them; their order has to be kept by hand.
       */
      refreshCell?: (theme: string, status: SummaryStatus, typeName: string) => void;
    };
    /** `item`: the summary to show again in the host's editor, which opened the page. */
    LearningSummaryPortrait: { id?: string; type?: 'RTF'; item?: SummaryRow };
    /**
     * Declared beside the page and brought in with `import type`, which is erased, so naming it
     * here does not load the page early.
     */
    UploadMediaPage: UploadMediaParams;
    LearningStatisticsList: NoParams;
    /** `id`: of the branch, or of the member. */
    LearningStatistics: { id?: string; title?: string };
    V20LearningStatistics: { id?: string; title?: string };
    UserLearningStatistics: { id?: string; title?: string };
    /** `useId`: the course. */
    Knowledge: { useId?: string; title?: string };
    Book: NoParams;
  }
}

/**
 * Adds the slice `personKnowledge` to the type of the store's state. The name has to be the one
 * used under `slices`, because nothing else ties the two together.
 */
declare module '~/store/state' {
  interface RootState {
    personKnowledge: Knowledge;
  }
}
