/*
 * The comment page shared with gatherings, set up for volunteer services.
 */
import { commentListPage } from '~/container/community/gatherings/pages/CommentList';
import { volunteerTwin } from '~/container/community/gatherings/twins';

export default commentListPage(volunteerTwin);
