import { request } from '~/core/request/request';
import { settings } from '~/core/settings';
import { bookSettingsStore, type SpeechToken } from './books/bookSettingsStore';

const life = 604_800_000;

async function storedToken(): Promise<string | undefined> {
  try {
    const { access_token: token, expire } = JSON.parse((await bookSettingsStore.getTokenFromStorage())!) as SpeechToken;
    return typeof token === 'string' && expire >= Date.now() ? token : undefined;
  } catch {
    return undefined; // none, or a damaged one
  }
}

/** Whether the service refused to speak: it may have forgotten the token before its time. */
let isDoubtful = false;

/** To be told when a page of ours could not go on reading aloud; `failure` is what the page says. */
export function speechFailed(failure: string): void {
  isDoubtful = !failure.includes('Network request failed');
}

async function findToken(): Promise<string> {
  const stored = isDoubtful ? undefined : await storedToken();
  if (stored) return stored;
  const { tokenUrl, clientId, clientSecret } = settings.speech;
  const reply: unknown = await request(tokenUrl, {
    method: 'GET',
    clearance: true,
    query: { grant_type: 'client_credentials', client_id: clientId, client_secret: clientSecret },
  });
  const token = (reply as Partial<SpeechToken> | null)?.access_token;
  if (!token) throw new Error('语音服务暂不可用，请稍后重试');
  await bookSettingsStore.saveToken({ access_token: token, expire: Date.now() + life });
  isDoubtful = false;
  return token;
}

let coming: Promise<string> | undefined;

/** The token that is kept, or a new one. */
export const getTTSToken = (): Promise<string> =>
  (coming ??= findToken().finally(() => {
    coming = undefined;
  }));
