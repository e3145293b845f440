/** The name of a state, which also tells the compiler what the state holds. */
export type StateName<T> = string & { readonly __value?: T };

export interface StateConfig<T> {
  stateName: StateName<T>;
  /** Taken when nothing is stored. */
  defaultValue: T;
  /** Whether the state survives a restart of the app. */
  useStorage: boolean;
}

/** A state that survives a restart. Its record lives beside the type it describes; callers use its `stateName`. */
export function persistedState<T>(stateName: string, defaultValue: T): StateConfig<T> {
  return { stateName: stateName as StateName<T>, defaultValue, useStorage: true };
}
