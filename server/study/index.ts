import { bookFiles } from './epubs';
import { studyFeed } from './feed';
import { studyRecords } from './records';
import { courseArea } from './courses';
import { summaries } from './summaries';

export default [studyFeed, studyRecords, courseArea, summaries, bookFiles];
