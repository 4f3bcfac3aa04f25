export interface FileServer {
  /** Serves a folder to this phone, but to all its apps, and answers the address that file names follow after a "/". */
  start(port: number, folder: string): Promise<string>;
  stop(): Promise<void>;
}
