import { bookFiles } from './epubs';
import { studyFeed } from './feed';
import { studyRecords } from './records';
import { courseArea } from './courses';
import { knowledge } from './knowledge';
import { studyExams } from './exams';
import { studySignIn } from './signIn';
import { studyStatistics } from './statistics';
import { summaries } from './summaries';

export default [
  studyFeed,
  studyRecords,
  courseArea,
  summaries,
  studyStatistics,
  studySignIn,
  studyExams,
  knowledge,
  bookFiles,
];
