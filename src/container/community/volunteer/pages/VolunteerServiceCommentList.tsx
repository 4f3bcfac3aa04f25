import { commentListPage } from '../../gatherings/pages/CommentList';
import { volunteerTwin } from '../../gatherings/twins';

export default commentListPage(volunteerTwin);
