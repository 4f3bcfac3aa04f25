import { openEveryPage } from './sweep.ts';

const records = [{ id: '1' }, { id: '2' }];
openEveryPage('when records hold nothing but their id', { body: { success: true, data: { records, total: 2 } } });
