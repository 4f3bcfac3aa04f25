import type { LoginResult } from '../container/mine/api';

export class SocketStore {
  init(): void {}
  _bindChannel(_user: LoginResult): void {}
  logout(): void {}
}

export const socketStore = new SocketStore();
