/*
 * Gathers what the study modules export into one list, so that an importer takes a single default
 * export instead of nine names.
 */
import { courseArea } from './courses';
import { bookFiles } from './epubs';
import { studyExams } from './exams';
import { studyFeed } from './feed';
import { knowledge } from './knowledge';
import { studyRecords } from './records';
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
