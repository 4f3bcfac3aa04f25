interface Deferred<T> {
  resolve(value: T): void;
  reject(reason: unknown): void;
}

interface Waiting {
  start(): Promise<unknown>;
  deferred: Deferred<any>;
}

/** Runs a limited number of exchanges at once; the others wait in the order of their calls. */
export class RequestQueue {
  private waiting: Waiting[] = [];
  private running = 0;
  private readonly settings: { taskTotal: number };

  constructor(settings: { taskTotal: number }) {
    this.settings = settings;
  }

  enqueue<T>(start: () => Promise<T>): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      this.waiting.push({ start, deferred: { resolve, reject } });
      this.run();
    });
  }

  next(): void {
    this.running--;
    this.run();
  }

  run(): void {
    if (this.running >= this.settings.taskTotal) return;
    const task = this.waiting.shift();
    if (!task) return;
    this.running++;
    task
      .start()
      .then(task.deferred.resolve, task.deferred.reject)
      .finally(() => this.next());
  }
}
