/** The native part's access to the app's own files. Paths are written as image sources want them, on Android with `file://`. */
export interface RNFileSystem {
  /** Without a slash at its end. The system may empty it at any time. */
  readonly cachesDirectory: string;
  /** Also makes the folders above; one that exists stays as it is. */
  makeDirectory(path: string): Promise<void>;
  exists(path: string): Promise<boolean>;
  /** Writes the answer into a file, whatever it is, and tells its status. */
  download(url: string, path: string): Promise<number>;
  /** In place of a file that has the new name already. */
  move(from: string, to: string): Promise<void>;
  remove(path: string): Promise<void>;
  readBase64(path: string): Promise<string>;
}
