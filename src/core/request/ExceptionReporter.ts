export interface ExceptionReport {
  name: string;
  reason: string;
  info: unknown;
}

/** Where problems are reported to; on Android there is no such service. */
export const ExceptionReporter = {
  setTag(_userId: string | undefined, _cid: string | undefined): void {},
  report(_report: ExceptionReport): void {},
};
