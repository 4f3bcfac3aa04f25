import { commentArea } from './comments';
import { home } from './home';
import { news } from './news';
import { noticeArea } from './notices';
import { scanner } from './scanner';
import { taskArea } from './tasks';

export default [noticeArea, scanner, news, home, taskArea, commentArea];
