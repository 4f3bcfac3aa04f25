/*
 * Makes the scan result page for activities from the shared builder.
 */
import { scanResultPage } from '~/container/community/gatherings/pages/ScanResult';
import { massesTwin } from '~/container/community/gatherings/twins';

export default scanResultPage(massesTwin);
