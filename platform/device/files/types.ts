export type Folder = 'documents' | 'cache'

export type Files = {
  /**
   * Keeps what lies at `url` as the file `name`. Only an answer of status 200 that `accept` takes replaces an older file;
   * otherwise that stays as it is and `uri` is empty. Without any answer the promise rejects.
   */
  download(
    url: string,
    folder: Folder,
    name: string,
    accept?: (text: string) => boolean,
  ): Promise<{ status: number; uri: string }>
  read(uri: string): Promise<string>
  exists(uri: string): Promise<boolean>
  /** A file that is not there, or no address, is no failure. */
  remove(uri: string): Promise<void>
  /** Copies the file to where the customer finds his downloads: Android's folder, or a download of the browser. */
  saveToDownloads(uri: string, name: string, mediaType: string): Promise<void>
}
