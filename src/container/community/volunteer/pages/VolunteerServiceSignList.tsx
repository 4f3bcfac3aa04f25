/*
 * Builds the sign list page for volunteer services from `volunteerTwin`.
 */
import { signListPage } from '~/container/community/gatherings/pages/SignList';
import { volunteerTwin } from '~/container/community/gatherings/twins';

export default signListPage(volunteerTwin);
