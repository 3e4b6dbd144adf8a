/** What a bridge script asks of the platform by `require('electron')`, the same on each platform. */
export interface BridgeDoor {
  contextBridge: { exposeInMainWorld(name: string, api: unknown): void };
  ipcRenderer: {
    /** Holds the page until the program has answered. */
    sendSync(channel: string, ...args: unknown[]): unknown;
    invoke(channel: string, ...args: unknown[]): Promise<unknown>;
    send(channel: string, ...args: unknown[]): void;
    on(channel: string, listener: (event: unknown, ...args: unknown[]) => void): unknown;
  };
  /** Where pages may learn the place of a file that the person chose. */
  webUtils?: { getPathForFile(file: unknown): string };
}
