import { commentListPage } from '../../gatherings/pages/CommentList';
import { massesTwin } from '../../gatherings/twins';

export default commentListPage(massesTwin);
