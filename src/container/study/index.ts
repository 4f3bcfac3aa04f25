import { all } from 'redux-saga/effects';
import { listOf, loaders } from '../../core/request/loading';
import { lazyPage, page } from '../../component/lazyPage';
import { defineArea } from '../../navigation/defineArea';
import type { NoParams } from '../../navigation/routes';
import { titleOr } from '../../navigation/titles';
import { mineTypes as types } from '../mine/types';
import { studySlices } from './store';
import { studyJob } from './tasks';

const ownCourses = '/api/course/user/list';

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
    // study records
    MyStudy: page(() => require('./records/pages/MyStudy'), titleOr('我的学习')),
    Studying: page(() => require('./records/pages/Studying'), titleOr('学习记录')),
  },
  tabs: {
    Study: lazyPage(() => require('./feed/pages/StudyTab')),
    V20LearnTab: lazyPage(() => require('./feed/pages/V20LearnTab')),
  },
  slices: {
    ...studySlices,
    personKnowledge: listOf(types.GET_PERSON_KNOWLEDGE),
    waitStudy: listOf(types.GET_WAIT_STUDY),
    startStudy: listOf(types.GET_START_STUDY),
    completeStudy: listOf(types.GET_COMPLETE_STUDY),
  },
  tasks: [
    studyJob,
    function* root() {
      yield all(
        loaders([
          { type: types.GET_PERSON_KNOWLEDGE, path: '/api/ai/user/know', query: 'param' },
          { type: types.GET_WAIT_STUDY, path: ownCourses, query: 'param' },
          { type: types.GET_START_STUDY, path: ownCourses, query: 'param' },
          { type: types.GET_COMPLETE_STUDY, path: ownCourses, query: 'param' },
        ]),
      );
    },
  ],
});

declare module '../../navigation/routes' {
  interface Routes {
    MicroLessonList: NoParams;
    BookList: NoParams;
    StudyVR: NoParams;
    VideoList: NoParams;
    CourseDetail: { id?: string; title?: string };
    /** `fun_refresh` runs some time after the test was handed in. */
    CourseExam: { id?: string; fun_refresh?: () => void };
    LearnVideos: { id?: string; title?: string };
    MyStudy: NoParams;
    Studying: NoParams;
  }
}

declare module '../../store/state' {
  interface RootState {
    personKnowledge: unknown;
  }
}
