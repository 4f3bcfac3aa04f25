/*
 * Makes the sign-in list for activities from the shared builder.
 */
import { signListPage } from '~/container/community/gatherings/pages/SignList';
import { massesTwin } from '~/container/community/gatherings/twins';

export default signListPage(massesTwin);
