/*
 * Runs the group chat of consultations over a line to each phone. What a phone sends is parsed and
 * handed to one function, which handles login or finds the group and then carries out the call.
 * Login ties the account to the line, and later calls on that line rely on it. Messages are kept
 * in one list for all groups, oldest first, and a new one is stored before it goes out to the
 * others.
 */
import { MdtDoctorState } from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type { JMessage } from '../../src/phone-bridge/phone-bridge';
import { type Line, line, linesTo } from '../framework/lines';
import { Refusal, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Account, findAccount } from '../people/accounts';
import { type Consultation, consultations, teamPlaceOf } from './records';

/*
 * The messaging service in which the doctors of a consultation talk: one group a consultation. Phones are connected by a
 * line of their own, log in on it with their user's account there, and ask one thing after another:
 *
 *     { id: 1, call: 'login', params: { username, password } }    answered with { id: 1, result } or { id: 1, error }
 *
 * A new message arrives as { message }.
 */

export const groupIdOf = ({ id }: Consultation) => 7_000_000 + id;

interface Entry {
  groupId: number;
  username: string;
  text: string;
  createTime: number;
}

/**
 * The group is that of consultation 902: 7,000,000 + 902. The text is itself JSON, with a type and
 * the words.
 */
const said = (username: string, text: string, minutesAgo: number): Entry => ({
  groupId: 7_000_902,
  username,
  text: JSON.stringify({ type: 'text', text }),
  createTime: Date.now() - minutesAgo * 60_000,
});

/**
 * Keep these oldest first, here 190 and then 186 minutes ago. History reverses the order of the
 * list and does not sort by time.
 */
const entries = worldPart((): Entry[] => [
  said('corvane_2005', '空腹血糖偏高，二甲双胍还在吃吗？', 190),
  said('corvane_2001', '还在吃，每天两次。肌酐比上个月高了一些，我倾向于停掉。', 186),
]);

/**
 * Who is logged in on which line. A new line has to log in anew, a second login on a line replaces
 * the first, and the weak keys let closed lines be collected.
 */
const users = new WeakMap<Line, Account>();

/**
 * isSend depends on the reader, so a message is built for each one: the same entry has true for
 * its sender and false for others.
 */
const messageFor = ({ username }: { username?: string }, entry: Entry): JMessage => ({
  text: entry.text,
  isSend: entry.username === username,
  from: { username: entry.username },
  target: { type: 'group', id: String(entry.groupId) },
  createTime: entry.createTime,
});

/**
 * An open or refused invitation is not enough, neither for reading and writing nor for receiving.
 */
const mayTalk = (consultation: Consultation, { userId }: Account) =>
  teamPlaceOf(consultation, userId)?.answer === MdtDoctorState.Joined;

/** The group that somebody asks for. Whoever does not take part in the consultation has no business there. */
function groupFor(world: World, groupId: unknown, account: Account): Consultation {
  const groups = consultations(world).map((consultation) => ({ consultation, groupId: groupIdOf(consultation) }));
  const { consultation } = findOrRefuse(groups, { groupId: String(groupId) }, 'no such group');
  if (!mayTalk(consultation, account)) throw new Refusal('not in this group');
  return consultation;
}

type Call = { id: number; call: string; params: Record<string, unknown> };

function answer(caller: Line, { call, params }: Call): unknown {
  const { world } = caller;
  // Comes before the account check, as the one call that works without being logged in.
  if (call === 'login') {
    const { username, password } = params;
    const account = findAccount(world, ({ jmessageUsername }) => jmessageUsername === username);
    if (!account || account.jmessagePassword !== password) throw new Refusal('wrong username or password');
    users.set(caller, account);
    return undefined;
  }

  const account = users.get(caller);
  if (!account) throw new Refusal('not logged in');
  // The right to talk is looked up again on each call, so a changed answer to the invitation takes
  // effect without a new login.
  const consultation = groupFor(world, params['groupId'], account);
  const groupId = groupIdOf(consultation);
  const username = account.jmessageUsername!;
  if (call === 'createConversation') return { conversationType: 'group', target: { id: String(groupId) } };
  if (call === 'getHistoryMessages') {
    const { from, limit } = params as { from: number; limit: number };
    // filter makes a new array, so reversing it leaves the stored order alone. Counting starts at
    // the newest: from 0 with limit 10 gives the latest ten, from 10 the ten before them.
    const newestFirst = entries(world)
      .filter((entry) => entry.groupId === groupId)
      .reverse();
    return newestFirst.slice(from, from + limit).map((entry) => messageFor({ username }, entry));
  }
  if (call === 'sendTextMessage') {
    const entry: Entry = { groupId, username, text: String(params['text']), createTime: Date.now() };
    entries(world).push(entry);
    // The sending line is skipped because it gets the message as its answer. Lines without a login
    // are passed over. Another phone of the same user does get it, with isSend true.
    for (const phone of linesTo(world, 'g', 'messaging')) {
      const other = users.get(phone);
      if (other && phone !== caller && mayTalk(consultation, other)) {
        phone.send({ message: messageFor({ username: other.jmessageUsername }, entry) });
      }
    }
    return messageFor({ username }, entry);
  }
  throw new Refusal(`unknown call: ${call}`);
}

export const discussionLines = [
  line('g', 'messaging', {
    heard: (caller, text) => {
      const asked = JSON.parse(text) as Call;
      try {
        // Login returns undefined, which JSON would drop from an object. Null keeps result in the
        // answer.
        caller.send({ id: asked.id, result: answer(caller, asked) ?? null });
      } catch (error) {
        // Whatever answer throws, refusal or not, goes back under the id of the question, so the
        // phone can tell which call failed.
        caller.send({ id: asked.id, error: (error as Error).message });
      }
    },
  }),
];
