import { gatherings } from './gatherings';

export default [gatherings];
