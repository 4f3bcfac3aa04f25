import { isServerAddress } from '~/core/request/request';
import type { Params } from '~/navigation/navigation.types';
import type { RouteName, RouteStep } from '~/navigation/routes';

export type CodePage = RouteStep & {
  /** Opened only when the user agrees. */
  asksFirst?: true;
};

/** Sign-in codes by the type that stands in them. */
const signInPages = new Map<unknown, RouteName>([
  ['amSweepSignin', 'ActivityQResult'],
  ['VOLUNTEERSERVICE', 'VolunteerServiceQResult'],
  ['DQHDDetail', 'DQHDQRResult'],
]);

function parse(text: string): any {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Surveys know the user by the login, which only those on the customer's own server may see. */
function withLogin(address: string, token: string): string {
  return address.includes('ruvoType=wjdc') && isServerAddress(address) ? `${address}&token=${token}` : address;
}

/** The page for the text of a code. `opened` is what the scanner itself was opened with, `token` the user's login. */
export function pageOfCode(text: string, opened: Params, token: string): CodePage {
  const code = parse(text);
  if (code !== null) {
    const { sn, verification_code: verification, type } = code;
    if (verification && sn) return { name: 'VBSignListPage', params: { sn, code: verification } };
    const name = signInPages.get(type);
    if (!name) return { name: 'QRResult', params: { qrData: text }, asksFirst: true };
    // an activity's own page may have opened the scanner, and wants to hear of it
    return { name, params: { ...(name === 'ActivityQResult' && opened), qrData: text } } as CodePage;
  }
  if (/^https?:\/\//.test(text)) return { name: 'News', params: { url: withLogin(text, token) } };
  return { name: 'QRCodeText', params: { text } };
}
