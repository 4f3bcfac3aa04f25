interface Task {
  start(): Promise<unknown>;
  /** It takes files along, and may take minutes. */
  isUpload: boolean;
  resolve(value: any): void;
  reject(reason: unknown): void;
}

/** What the phone's client has for one server. Whatever goes beyond would wait there, with its time running. */
const places = 5;
const mostUploads = 2;

/**
 * Runs a limited number of exchanges at once; the others wait in the order of their calls. Uploads have a limit of their
 * own, so that a few that hang never hold up everything else.
 */
export class RequestQueue {
  private readonly waiting: Task[] = [];
  private readonly running = new Set<Task>();
  private readonly settings: { taskTotal: number };

  constructor(settings: { taskTotal: number }) {
    this.settings = settings;
  }

  enqueue<T>(start: () => Promise<T>, isUpload = false): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      this.waiting.push({ start, isUpload, resolve, reject });
      this.run();
    });
  }

  next(ended: Task): void {
    this.running.delete(ended);
    this.run();
  }

  run(): void {
    const [forUploads, forOthers] = [this.hasRoom(true), this.hasRoom(false)];
    if (!forUploads && !forOthers) return;
    const place = this.waiting.findIndex(({ isUpload }) => (isUpload ? forUploads : forOthers));
    const [task] = place < 0 ? [] : this.waiting.splice(place, 1);
    if (!task) return;
    this.running.add(task);
    task
      .start()
      .then(task.resolve, task.reject)
      .finally(() => this.next(task));
  }

  private hasRoom(isUpload: boolean): boolean {
    const alike = [...this.running].filter((task) => task.isUpload === isUpload).length;
    return this.running.size < places && alike < (isUpload ? mostUploads : this.settings.taskTotal);
  }
}
