/*
 * Builds the scan result page for volunteer services from `volunteerTwin`.
 */
import { scanResultPage } from '~/container/community/gatherings/pages/ScanResult';
import { volunteerTwin } from '~/container/community/gatherings/twins';

export default scanResultPage(volunteerTwin);
