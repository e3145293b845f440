import type { Id } from './server-reply';

/** What stands for a state or a kind. As ids do, it comes as number or as text, whatever its type says. */
export type Code = Id | null | undefined;

/** `isCode(message.read, ReadState.Unread)`; with several codes, whether it is one of them. */
export function isCode(code: Code, ...expected: number[]): boolean {
  return expected.some((one) => String(one) === String(code));
}
