import { openEveryPage } from './sweep.ts';

openEveryPage('with data');
