import type { LinkingOptions } from '@react-navigation/native';

const looksLikeJson = /^(true|false|null|-?\d+(\.\d+)?|".*"|\{.*\})$/s;

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

/** Such as a row of a list. */
const isFlatRecord = (value: any): boolean =>
  value?.constructor === Object &&
  Object.values(value)
    .flat()
    .every((one) => one === null || one === undefined || isPlain(one));

/** Only short plain values and flat records fit into an address; callbacks and the rest are lost by a reload. */
function toQuery(params: object = {}): string {
  const pairs = Object.entries(params).flatMap(([key, value]) => {
    if (!isPlain(value) && !isFlatRecord(value)) return [];
    const text = typeof value === 'string' && !looksLikeJson.test(value) ? value : JSON.stringify(value);
    return text.length <= 300 ? [[key, text] as [string, string]] : [];
  });
  return pairs.length ? `?${new URLSearchParams(pairs)}` : '';
}

function valueOf(text: string): unknown {
  try {
    return looksLikeJson.test(text) ? JSON.parse(text) : text;
  } catch {
    return text; // typed by hand
  }
}

const fromQuery = (query = ''): Record<string, unknown> =>
  Object.fromEntries([...new URLSearchParams(query)].map(([key, text]) => [key, valueOf(text)]));

/** They act by themselves as they open: sign the user in or out somewhere, or start a paper. */
const acting = [
  'QRResult',
  'ActivityQResult',
  'VolunteerServiceQResult',
  'DQHDQRResult',
  'SSOLogoutPage',
  'StudyExamPage',
  'CheckMyselfExam',
];

/** Whether the app wrote the address itself, and the page was only loaded again. Anybody can make up another one. */
const isOwnAddress = () => window.history.state !== null;

/** Each page has an address, so that the browser's back and reload work: /MySetting, /News?id=5. */
export const linking = (kindOf: (name: string) => 'card' | 'modal' | undefined): LinkingOptions<{}> => ({
  prefixes: [],
  getPathFromState(state) {
    let shown: any = state.routes[state.index ?? state.routes.length - 1];
    if (shown.state) shown = shown.state.routes[shown.state.index ?? shown.state.routes.length - 1];
    return shown.name === 'Home' || shown.name === 'APP' ? '/' : `/${shown.name}${toQuery(shown.params)}`;
  },
  getStateFromPath(path) {
    const [, name = '', query] = /^\/?([^?]*)\??(.*)$/.exec(path) ?? [];
    const { domainId, ...params } = fromQuery(query);
    // With it a page of the web gets the user's ticket.
    const route = { name, params: domainId && isOwnAddress() ? { domainId, ...params } : params };
    const kind = acting.includes(name) && !isOwnAddress() ? undefined : kindOf(name);
    const cards = [{ name: 'Home' }, ...(kind === 'card' && name !== 'Home' ? [route] : [])];
    return { routes: [{ name: 'APP', state: { routes: cards } }, ...(kind === 'modal' ? [route] : [])] };
  },
});

/** The next user starts at the home page, not at the page that the last one left. */
export const forgetAddress = (): void => window.history.replaceState(null, '', '/');
