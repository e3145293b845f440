import type { TagServer } from '../../src/common-modules/group/tags/tag.server';
import type { Id } from '../../src/core/http/server-reply';
import { WholeReply, findOrRefuse, operation } from '../framework/operation';
import { notes, notesOf } from '../health-record/patient-notes';
import { accountOf } from '../people/accounts';
import { tagCatalogue } from './records/tags';

const idsIn = (text: string) => text.split(',').filter(Boolean);

/** The catalogue of tags, and those of patients. The circles of friends ask for them, too. */
export const tagOperations = [
  operation<{ type: string }, TagServer['tagList']>('PUT', 'g', 'tag/list', () => ({ list: tagCatalogue })),

  operation<{ patientUserId: Id; tagIds: string }, TagServer['addPatientTag']>(
    'POST',
    'k',
    'tagPatientUser/addPatientTag',
    ({ patientUserId, tagIds }, { world, account }) => {
      const { tagList } = notesOf(world, account.userId, accountOf(world, patientUserId).userId);
      for (const id of idsIn(tagIds)) {
        const { id: tagId, tagName } = findOrRefuse(tagCatalogue, { id }, '该标签不存在');
        if (!tagList.some((tag) => tag.tagId === tagId)) tagList.push({ tagId, tagName, tagUserId: world.newId() });
      }
    },
  ),

  operation<{ patientUserId: Id; tagDetails: string }, TagServer['addCustomizedPatientTag']>(
    'POST',
    'k',
    'tagPatientUser/addCustomizedPatientTag',
    ({ patientUserId, tagDetails }, { world, account }) => {
      const { tagList } = notesOf(world, account.userId, accountOf(world, patientUserId).userId);
      tagList.push(...idsIn(tagDetails).map((tagName) => ({ tagName, tagUserId: world.newId() })));
    },
  ),

  operation<{ tagPatientUserIds: string }, TagServer['delTag']>(
    'POST',
    'k',
    'tagPatientUser/delTag',
    ({ tagPatientUserIds }, { world, account }) => {
      const removed = new Set(idsIn(tagPatientUserIds));
      for (const [pair, note] of notes(world)) {
        if (!pair.startsWith(`${account.userId}/`)) continue;
        note.tagList = note.tagList.filter(({ tagUserId }) => !removed.has(String(tagUserId)));
      }
      return new WholeReply({ msg: '请求成功' });
    },
  ),
];
