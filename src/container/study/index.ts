import { all } from 'redux-saga/effects';
import { page } from '../../component/lazyPage';
import { listOf, loaders } from '../../core/request/loading';
import { defineArea } from '../../navigation/defineArea';
import { titleOr } from '../../navigation/titles';
import { mineTypes as types } from '../mine/types';
import { studySlices } from './store';
import { studyJob } from './tasks';

const ownCourses = '/api/course/user/list';

defineArea('study', {
  pages: {
    CourseDetail: page(() => require('./courses/pages/CourseDetail'), titleOr('学习视频')),
    CourseExam: page(() => require('./courses/pages/CourseExam'), '在线考试'),
    LearnVideos: page(() => require('./courses/pages/LearnVideos'), titleOr('学习视频')),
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

declare module '../../store/state' {
  interface RootState {
    personKnowledge: unknown;
  }
}

declare module '../../navigation/routes' {
  interface Routes {
    CourseDetail: { id?: string; title?: string };
    /** `fun_refresh` runs some time after the test was handed in. */
    CourseExam: { id?: string; fun_refresh?: () => void };
    LearnVideos: { id?: string; title?: string };
  }
}
