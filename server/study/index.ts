import { summaries } from './summaries';

export default [summaries];
