/*
 * Takes the `uuid` out of the scanned JSON, sends it once the page is up, and shows how that
 * ended. The two state fields together tell three cases apart: no success and no text means that
 * the answer is still awaited.
 */
import { useEffect, useState } from 'react';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { appName } from '~/core/environment';
import { jsonRecord } from '~/core/jsonRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { signInAtTerminal } from '../api';
import { ScanResult } from '../components/ScanResult';

/** Signs the user in at a shared terminal, whose code was scanned. */
export default function QRResult({ navigation, params: { qrData } }: PageProps<'QRResult'>) {
  const uuid = jsonRecord(qrData)?.uuid;
  const [{ qrSuccess, qrRes }, setResult] = useState({
    qrSuccess: false,
    qrRes: uuid ? '' : '扫码无效，请重新扫码',
  });

  useEffect(() => {
    if (!uuid) return;
    signInAtTerminal(uuid).then(
      () => setResult({ qrSuccess: true, qrRes: '' }),
      () => setResult({ qrSuccess: false, qrRes: '二维码不存在或已经失效' }),
    );
  }, [uuid]);

  if (!qrSuccess && !qrRes) return <RequestStatusView status="loading" />;
  return qrSuccess ? (
    <ScanResult
      success
      text={`您已成功扫码登录${appName()}体检系统！`}
      button="确定"
      onPress={() => navigation.goBack()}
    />
  ) : (
    <ScanResult success={false} text={qrRes} button="重新扫码" onPress={() => navigation.replace('QRCode')} />
  );
}
