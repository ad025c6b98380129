/** Does the work when no other window of the app does work of that name. */
export type InOneWindow = <Result>(name: string, work: () => Promise<Result>) => Promise<Result>;
