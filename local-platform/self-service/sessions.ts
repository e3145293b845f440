import type { Id } from '../../src/core/http/server-reply';
import { type Call, findOrRefuse, required } from '../framework/operation';
import { worldPart } from '../framework/world';

/** By the ids of their questions, in the order in which they were given. */
export type SessionAnswers = ReadonlyMap<string, string>;

interface Session {
  id: string;
  userId: number;
  answers: Map<string, string>;
}

const sessions = worldPart<Session[]>(() => []);

/** Both dialogues begin with it. */
export function beginSession({ world, account }: Call) {
  const id = `${world.newId()}`;
  sessions(world).push({ id, userId: account.userId, answers: new Map() });
  return { id };
}

/**
 * Notes answers, and gives all that count by now. Who goes back and answers a question again takes back everything that
 * was asked after it; who answers nothing begins anew.
 */
export function noteAnswers(
  params: { sessionResultId?: Id },
  given: readonly { qid?: Id; answer?: string }[],
  { world, account }: Call,
): SessionAnswers {
  const session = { id: required(params, 'sessionResultId'), userId: account.userId };
  const { answers } = findOrRefuse(sessions(world), session, '会话已失效，请重新开始');
  const asked = [...answers.keys()];
  const first = given.length ? asked.findIndex((qid) => given.some((answer) => answer.qid === qid)) : 0;
  if (first >= 0) asked.slice(first).forEach((qid) => answers.delete(qid));
  for (const answer of given) answers.set(String(required(answer, 'qid')), answer.answer ?? '');
  return answers;
}
