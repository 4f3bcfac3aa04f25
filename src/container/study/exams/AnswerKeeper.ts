import { Toast } from '~/component/LGWidget/Toast';
import type { PaperAnswer } from '~/component/questions/questions';
import { ownStorage } from '~/core/ownStorage';
import type { RequestError } from '~/core/request/failure';
import { store } from '~/store/store';
import { keepAnswers, paperIsIn } from './api';

/** More of them would keep the paper itself waiting on a slow network. */
const mostAtOnce = 3;
const shortPause = 3000;

/**
 * Brings the newest answers of a paper to the server, and sends them again until they have arrived: after a failure, and
 * when an earlier save was answered last and may have replaced them. Until then the phone keeps them too.
 */
export class AnswerKeeper {
  private newest: readonly PaperAnswer[] = [];
  /** Questions to which the server may have an answer. */
  private answered = new Set<string>();
  private hasArrived = true;
  /** Newer answers wait for one of the saves under way. */
  private isFull = false;
  private underWay = 0;
  private latest = 0;
  private timer?: ReturnType<typeof setTimeout>;
  private pause = shortPause;
  /** Whether the phone has room for what has not arrived. */
  private noted = Promise.resolve(true);
  private isWarned = false;
  /** The server takes answers. */
  isOpen = true;
  /** The page that answers the paper now: a notice may have opened it anew over an earlier one. */
  visit?: object;
  /** While the paper is on its way; never fails. */
  handingIn?: Promise<void>;

  constructor(
    private readonly save: (answers: readonly PaperAnswer[]) => Promise<unknown>,
    /** Whether the user who answered is still there. */
    private readonly isOurs: () => boolean,
    /** Writes down what has not arrived, for when the app ends before it does; an empty list once it has. */
    private readonly note: (answers: readonly PaperAnswer[]) => Promise<void> = async () => {},
  ) {}

  /** What the server may not know yet, or may still replace by something older. */
  get unsaved(): readonly PaperAnswer[] | undefined {
    return this.hasArrived && !this.underWay ? undefined : this.newest;
  }

  keep(answers: readonly PaperAnswer[]): void {
    this.newest = answers;
    this.hasArrived = false;
    this.pause = shortPause;
    this.found(answers);
    const left = new Set(answers.map(({ refId }) => refId));
    const takenAway = [...this.answered].filter((refId) => !left.has(refId));
    this.writeDown([...answers, ...takenAway.map((refId) => ({ refId, answer: '' }))]);
    this.send();
  }

  /** What the paper is opened with: of these, too, one that is missing later was taken away. */
  found(answers: readonly PaperAnswer[]): void {
    for (const { refId } of answers) this.answered.add(refId);
  }

  /** A page begins to answer the paper. */
  visited(visit: object): void {
    this.visit = visit;
  }

  open(): void {
    this.isOpen = true;
  }

  async handIn(send: () => Promise<void>): Promise<void> {
    this.handingIn = send();
    await this.handingIn;
    this.handingIn = undefined;
  }

  /** The paper is in. */
  close(): void {
    this.isOpen = false;
    this.hasArrived = true;
    this.writeDown([]);
    clearTimeout(this.timer);
  }

  private writeDown(answers: readonly PaperAnswer[]): void {
    this.noted = this.note(answers).then(
      () => true,
      () => false,
    );
  }

  /** Answers that neither the server nor the phone has are lost with the app. */
  private async warn(): Promise<void> {
    if (this.isWarned || (await this.noted)) return;
    this.isWarned = true;
    Toast.fail('答案还没有保存，请检查网络和手机存储空间', 5);
  }

  private send(): void {
    clearTimeout(this.timer);
    if (!this.isOpen || !this.isOurs()) return;
    this.isFull = this.underWay >= mostAtOnce;
    if (this.isFull) return;
    const turn = ++this.latest;
    this.underWay++;
    this.save(this.newest).then(
      () => this.settle(turn, true),
      (error) => this.settle(turn, false, error),
    );
  }

  private settle(turn: number, arrived: boolean, error?: unknown): void {
    this.underWay--;
    if (!this.isOpen) return;
    if (paperIsIn(error)) return this.close(); // from another phone
    if (this.isFull) return this.send();
    const isNewest = turn === this.latest;
    if (isNewest && arrived) {
      this.hasArrived = true;
      this.isWarned = false;
      if (this.underWay) return; // an older save, which may still replace them
      this.answered = new Set(this.newest.map(({ refId }) => refId));
      this.writeDown([]);
    } else if (isNewest) {
      void this.warn();
      this.timer = setTimeout(() => this.send(), this.pause);
      // a server that says no is asked less and less often
      if ((error as RequestError | undefined)?.res) this.pause *= 2;
    } else if (this.hasArrived) {
      this.hasArrived = false;
      this.send();
    }
  }
}

const noteOf = (examId: string, userId: string) => `examAnswers ${userId} ${examId}`;

/** What had not arrived when the app or the login ended; an answer that was taken away is empty. */
export const answersLeft = async (examId: string, userId: string): Promise<PaperAnswer[]> =>
  (await ownStorage.getRecord<PaperAnswer[]>(noteOf(examId, userId)).catch(() => undefined)) ?? [];

const keepers = new Map<string, AnswerKeeper>();

/**
 * The keeper of this login for an exam: one for all visits, so that none sends what another has replaced. What an earlier
 * login could not bring to the server is among the answers left.
 */
export function keeperOf(examId: string, userId: string): AnswerKeeper {
  const { token } = store.getState();
  const key = `${token} ${examId}`;
  const isOurs = () => store.getState().token === token;
  const known = keepers.get(key);
  if (known) return known;
  const keeper = new AnswerKeeper(
    (answers) => keepAnswers(examId, userId, answers),
    isOurs,
    (answers) => ownStorage.setItem(noteOf(examId, userId), JSON.stringify(answers)),
  );
  keepers.set(key, keeper);
  return keeper;
}
