/*
 * Makes the comment page for activities from the shared builder.
 */
import { commentListPage } from '~/container/community/gatherings/pages/CommentList';
import { massesTwin } from '~/container/community/gatherings/twins';

export default commentListPage(massesTwin);
