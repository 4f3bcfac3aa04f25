export interface FileServer {
  /** Serves the documents folder to this phone alone, and answers the address that file names follow after a "/". */
  start(port: number): Promise<string>;
  stop(): Promise<void>;
}
