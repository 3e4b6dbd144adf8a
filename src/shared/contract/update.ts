/** What the desktop program and its small window for new versions and notices say to each other. */

export interface Release {
  version: string;
  /** Year, month and day; empty when it isn't known. */
  date: string;
  /** Language code to what is new, in that language. */
  notes: Readonly<Record<string, string>>;
  /** Where to get it; empty when the cloud's list of programs tells. */
  url: string;
}

/** What the maker tells everybody. */
export interface Notice {
  id: string;
  kind: string;
  title: string;
  body: string;
  button: string;
  url: string;
}

export type CheckState = 'checking' | 'found' | 'current' | 'failed';

export type UpdateView =
  /** `mine` is the version that runs. */
  | { mode: 'update'; state: CheckState; release: Release | null; mine: string }
  | { mode: 'notice'; notice: Notice };

export type UpdateAct = 'download' | 'later' | 'skip' | 'retry' | 'noticeGo' | 'close';

/** The window's questions: argument and answer by name. */
export interface UpdateCalls {
  updateState: [void, UpdateView | null];
  checkUpdates: [void, void];
  /** How high the page wants to be. */
  updateFit: [number, void];
  updateAct: [UpdateAct, void];
  win: ['min' | 'max' | 'close', void];
}

/** The global `xavo` of the window's page. */
export interface UpdateDoor {
  call(name: string, ...args: unknown[]): Promise<unknown>;
  on(listener: (name: string, payload: unknown) => void): void;
  pathFor(file: unknown): string;
  readonly platform: string;
  readonly lang: string;
}
