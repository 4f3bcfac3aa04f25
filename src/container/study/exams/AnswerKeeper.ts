import { getBaseConfig } from '../../../core/environment';
import { store } from '../../../store/store';
import type { PaperAnswer } from '../questions/questions';
import { keepAnswers } from './api';

/** More of them would keep the paper itself waiting on a slow network. */
const mostAtOnce = 3;
const pause = 3000;

/**
 * Brings the newest answers of a paper to the server, and sends them again until they have arrived: after a failure, and
 * when an earlier save was answered last and may have replaced them.
 */
export class AnswerKeeper {
  private newest: readonly PaperAnswer[] = [];
  private hasArrived = true;
  /** Newer answers wait for one of the saves under way. */
  private isFull = false;
  private underWay = 0;
  private latest = 0;
  private timer?: ReturnType<typeof setTimeout>;
  isOpen = true;
  /** When the server takes no more answers. */
  until = Infinity;

  constructor(
    private readonly save: (answers: readonly PaperAnswer[]) => Promise<unknown>,
    /** Whether the user who answered is still there. */
    private readonly isOurs: () => boolean,
  ) {}

  /** What the server may not know yet. */
  get unsaved(): readonly PaperAnswer[] | undefined {
    return this.hasArrived ? undefined : this.newest;
  }

  keep(answers: readonly PaperAnswer[]): void {
    this.newest = answers;
    this.hasArrived = false;
    this.send();
  }

  /** The paper is in. */
  close(): void {
    this.isOpen = false;
    clearTimeout(this.timer);
  }

  private send(): void {
    clearTimeout(this.timer);
    if (!this.isOpen || Date.now() > this.until || !this.isOurs()) return;
    this.isFull = this.underWay >= mostAtOnce;
    if (this.isFull) return;
    const turn = ++this.latest;
    this.underWay++;
    this.save(this.newest).then(
      () => this.settle(turn, true),
      () => this.settle(turn, false),
    );
  }

  private settle(turn: number, arrived: boolean): void {
    this.underWay--;
    if (this.isFull) return this.send();
    const isNewest = turn === this.latest;
    if (isNewest && arrived) {
      this.hasArrived = true;
    } else if (isNewest) {
      this.timer = setTimeout(() => this.send(), pause);
    } else if (this.hasArrived) {
      this.hasArrived = false;
      this.send();
    }
  }
}

const keepers = new Map<string, AnswerKeeper>();

/** The user's keeper for an exam: one for all visits, so that none sends what another has replaced. */
export function keeperOf(examId: string, userId: string): AnswerKeeper {
  const server = getBaseConfig();
  const key = `${server} ${userId} ${examId}`;
  const isOurs = () => {
    const { token, myMes } = store.getState();
    return !!token && myMes.id === userId && getBaseConfig() === server;
  };
  const known = keepers.get(key);
  if (known?.isOpen) return known;
  const keeper = new AnswerKeeper((answers) => keepAnswers(examId, userId, answers), isOurs);
  keepers.set(key, keeper);
  return keeper;
}
