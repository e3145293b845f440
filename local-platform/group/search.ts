/*
 * Answers three searches by keyword: the members of the communities a user leads, the
 * conversations the user takes part in or leads, and the titles of articles. Each one narrows the
 * full list first and cuts the page afterwards, so pages count matches only. The keyword is
 * matched as plain text with includes, which respects upper and lower case and lets an empty
 * keyword match everything.
 */
import type { SearchServer } from '../../src/common-modules/group/communities/search.server';
import type { Id } from '../../src/core/http/server-reply';
import { readableText } from '../articles/information';
import { articleRow, articles } from '../articles/records';
import { answersFor, pageOf } from '../framework/operation';
import { notesOf } from '../health-record/patient-notes';
import { accountOf } from '../people/accounts';
import { communitiesLedBy } from './records/communities';
import { questionRow, talks } from './records/conversations';
import { membersOf } from './records/memberships';

const answer = answersFor<SearchServer>();

/**
 * Page numbers may arrive as text and are converted for pageOf.
 */
const numbers = ({ pageNum, pageSize }: Record<string, Id>) => ({
  pageNum: Number(pageNum),
  pageSize: Number(pageSize),
});

/** Searches over everything in which the user takes part. */
export const searchOperations = [
  answer('searchFromMemberList', 'POST', 'g', 'circle/', ({ keyword, ...page }, { world, account }) => {
    const led = communitiesLedBy(world, account.userId);
    // By user, so that somebody in several communities is found once, with all of these circles
    // listed.
    const circlesOf = new Map<number, { circleId: number; circleName: string }[]>();
    for (const community of led) {
      const circle = { circleId: community.expertCircleId, circleName: community.name };
      for (const { userId } of membersOf(world, community)) {
        circlesOf.set(userId, [...(circlesOf.get(userId) ?? []), circle]);
      }
    }
    const found = [...circlesOf].map(([userId, circleList]) => {
      const { name, faceUrl } = accountOf(world, userId);
      // The notes are those that the searching doctor keeps on this member; memoName, searched
      // below, comes from them.
      return { userId, patientName: name, faceUrl, ...notesOf(world, account.userId, userId), circleList };
    });
    // Name and memo are joined by a space, so either can match. Without a memo the name alone
    // counts.
    return pageOf(
      found.filter(({ patientName, memoName = '' }) => `${patientName} ${memoName}`.includes(String(keyword))),
      numbers(page),
    );
  }),

  answer(
    'searchFromConversationList',
    'POST',
    'g',
    'circle/',
    ({ keyword, ...page }, { world, account: { userId } }) => {
      const led = communitiesLedBy(world, userId);
      // As a patient one's own conversations, as a leader all those of one's circles. A
      // conversation that fits both ways still appears once.
      const own = talks(world).filter(
        (talk) => talk.patientUserId === userId || led.some(({ expertCircleId }) => expertCircleId === talk.circleId),
      );
      // Any entry's text can match, while the row shows the question, so the keyword need not be
      // visible in the result.
      const found = own.filter(({ entries }) => entries.some(({ content }) => content?.includes(String(keyword))));
      // Rows are built only for the conversations on the page.
      return pageOf(found, numbers(page)).map((talk) => {
        const { conversationId, patientName = '', patientFaceUrl, questionContent } = questionRow(world, talk, userId);
        return { conversationId, patientName, patientFaceUrl, questionContent };
      });
    },
  ),

  answer('searchFromArticleList', 'POST', 'g', 'circle/', ({ keyword, ...page }, call) =>
    pageOf(
      articles(call.world).filter(({ title }) => title.includes(String(keyword))),
      numbers(page),
    ).map((article) => ({ ...articleRow(article), content: readableText(call, article) })),
  ),
];
