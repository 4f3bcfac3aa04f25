import { studyFeed } from './feed';
import { studyRecords } from './records';
import { summaries } from './summaries';

export default [studyFeed, studyRecords, summaries];
