import { AppState } from 'react-native';
import { changedElsewhere } from '../core/changes';
import { getConfig } from '../core/environment';
import { jsonRecord } from '../core/jsonRecord';
import type { LoginResult } from '../core/profile';
import { ServerVersion } from '../core/serverVersion';
import { storage } from '../platform/storage';
import { bindChannel, heartBeat, itemOf, type NoticeFrame } from './frames';
import { ImManager } from './ImManager';
import { IM_PUSH_MEG } from './messageTypes';
import { paced } from './paced';
import { PushManager } from './PushManager';
import { TodoNoticeCard } from './TodoNoticeCard';

const checkInterval = 10_000;
const heartInterval = 30_000;
/** An attempt that neither succeeds nor fails within this time is given up. */
const longestAttempt = 15_000;
/** Many notices at once are counted once, and once more when they have all come. */
const countInterval = 1000;

/** Where the customer has no messaging service there is none. Any other text as an address ends the app on Android. */
const hasAddress = () => /^wss?:\/\/[^/]/.test(getConfig().im);

/** The one live connection to the customer's messaging service, from sign-in to sign-out. */
export class SocketStore {
  _userid = '';
  _token = '';
  /** Open and bound, or on the way there; the reconnect check acts when it is neither. */
  _isConnected = true;
  _isLogin = true;
  socket?: WebSocket;
  _timeCheckConnect?: ReturnType<typeof setInterval>;
  _timeHeart?: ReturnType<typeof setInterval>;
  readonly imManager = ImManager;
  /** Counts sign-ins and sign-outs, so that a late step of one never undoes the next. */
  private turn = 0;
  private attemptedAt = 0;
  private isWatching = false;
  private leftAt = Date.now();

  private readonly counts = paced(() => {
    void PushManager.getBadgeCount();
    if (ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0')) PushManager.updateMenuBadgeCount();
    changedElsewhere('notice');
  }, countInterval);

  /** Connects with the stored login. */
  init(): void {
    if (!hasAddress()) return;
    this.initWebsocket().catch(() => {});
    this.startCheckConnect();
    this.startHeartbeat();
    this.watchApp();
  }

  /** Connects with a login that was made this moment. */
  _bindChannel({ id, token }: LoginResult): void {
    this._userid = id;
    this._token = token;
    this._handleWebSocketSetup(bindChannel(id, token));
  }

  logout(): void {
    this.turn++;
    this._isLogin = false;
    this.counts.cancel();
    this.closeSocket();
  }

  /** Whatever it still reports belongs to nobody. */
  private closeSocket(): void {
    const { socket } = this;
    this.socket = undefined;
    socket?.close();
  }

  private async initWebsocket(): Promise<void> {
    const turn = ++this.turn;
    const [userId, token] = await Promise.all([storage.getItem('userId'), storage.getItem('token')]);
    if (turn !== this.turn) return;
    this._userid = userId ?? '';
    this._token = token ?? '';
    this._handleWebSocketSetup();
  }

  _handleWebSocketSetup(firstFrame?: object, isAnew = false): void {
    this._isLogin = true;
    this._isConnected = true;
    this.attemptedAt = Date.now();
    this.closeSocket();
    if (!hasAddress()) return;
    const socket = new WebSocket(getConfig().im);
    this.socket = socket;
    this.imManager.setSocket(socket, () => this.renew());

    const whileCurrent =
      <E>(act: (event: E) => void) =>
      (event: E) => {
        if (socket === this.socket) act(event);
      };
    const lost = whileCurrent(() => {
      this._isConnected = false;
      this.imManager.setConnect(false);
    });
    socket.onopen = () => {
      if (socket !== this.socket) return socket.close(); // Android closes none that still connects
      if (firstFrame) this.send(firstFrame);
      if (!this._userid) return;
      // Bound first: what is written from now on arrives here, what came before is in the history that the chat reloads.
      this.send(bindChannel(this._userid, this._token));
      this.imManager.setConnect(true);
      if (isAnew) this.counts.ask(); // notices may have come meanwhile
    };
    socket.onmessage = whileCurrent(({ data }: { data: unknown }) => this.receive(data));
    socket.onerror = lost;
    socket.onclose = lost;
  }

  private send(frame: object): void {
    if (this.socket?.readyState === 1) this.socket.send(JSON.stringify(frame));
  }

  private startCheckConnect(): void {
    this._timeCheckConnect ??= setInterval(() => {
      const hangs = this.socket?.readyState === 0 && Math.abs(Date.now() - this.attemptedAt) >= longestAttempt;
      if (!this._isConnected || hangs) this.renew();
    }, checkInterval);
  }

  private startHeartbeat(): void {
    this._timeHeart ??= setInterval(() => this.send(heartBeat()), heartInterval);
  }

  /** While the phone sleeps a connection can die without a word: it then says for minutes that it is open. */
  private watchApp(): void {
    if (this.isWatching) return;
    this.isWatching = true;
    AppState.addEventListener('change', (state) => {
      if (state !== 'active') this.leftAt = Date.now();
      else if (Math.abs(Date.now() - this.leftAt) > heartInterval) this.renew();
    });
  }

  /** Connects anew, whatever the socket says of itself. */
  private renew(): void {
    if (this._isLogin && this._userid) this._handleWebSocketSetup(undefined, true);
  }

  private receive(data: unknown): void {
    const frame = jsonRecord(data);
    if (!frame) return;
    try {
      if (frame.cmd === IM_PUSH_MEG) this.calcMessage(frame as NoticeFrame);
    } catch (error) {
      console.error(error);
    }
    this.imManager.acceptMessage(frame);
  }

  /** A notice: the badges are counted anew, and a new to-do is offered at once. */
  private calcMessage(frame: NoticeFrame): void {
    this.counts.ask();
    if (!ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0')) {
      const { topicCode, intro } = frame;
      const comment = topicCode === 'TOPIC_CODE_RS_DISCUSS' && jsonRecord(intro);
      PushManager.addNewUnread(topicCode, comment || itemOf(frame));
    }
    TodoNoticeCard.showNotice(frame);
  }
}

export const socketStore = new SocketStore();
