import type { CommonPhrase } from '../../src/common-modules/group/conversation/conversation';
import type { GroupServer } from '../../src/common-modules/group/group.server';
import { findOrRefuse, operation } from '../framework/operation';
import { worldPart } from '../framework/world';

interface Phrase extends CommonPhrase {
  commonLanguageId: number;
  userId: number;
}

const phrases = worldPart((): Phrase[] => [
  { commonLanguageId: 71, userId: 2001, content: '请上传近三个月的化验单，我看过后再回复您。' },
  { commonLanguageId: 72, userId: 2001, content: '按时服药，清淡饮食，\n两周后复查。' },
]);

/** Reading and writing conversations, and the phrases that doctors use often: the user's own area edits them, too. */
export const conversationOperations = [
  operation<object, GroupServer['commonLanguageList']>(
    'POST',
    'h',
    'commonLanguage/list',
    (_params, { world, account }) => ({ list: phrases(world).filter(({ userId }) => userId === account.userId) }),
  ),

  operation<CommonPhrase, GroupServer['saveOrUpdateCommonLanguage']>(
    'POST',
    'h',
    'commonLanguage/saveOrUpdate',
    ({ commonLanguageId, content }, { world, account: { userId } }) => {
      if (commonLanguageId) findOrRefuse(phrases(world), { commonLanguageId, userId }).content = content;
      else phrases(world).push({ commonLanguageId: world.newId(), userId, content });
    },
  ),

  operation<{ commonLanguageIds: string }>(
    'POST',
    'h',
    'commonLanguage/delete',
    ({ commonLanguageIds }, { world, account: { userId } }) => {
      for (const commonLanguageId of String(commonLanguageIds).split(',')) {
        const list = phrases(world);
        list.splice(list.indexOf(findOrRefuse(list, { commonLanguageId, userId })), 1);
      }
    },
  ),
];
