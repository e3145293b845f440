/*
 * Lists the tag catalogue, and adds and removes the tags a doctor has put on patients. The tags
 * live in the notes kept for each pair of doctor and patient, and both ways of adding push onto
 * that stored list. Each tag put on a patient gets a tagUserId of its own, and removal goes by
 * that id.
 */
import type { TagServer } from '../../src/common-modules/group/tags/tag.server';
import type { Id } from '../../src/core/http/server-reply';
import { WholeReply, answersFor, findOrRefuse } from '../framework/operation';
import { notes, notesOf } from '../health-record/patient-notes';
import { patientToTag } from '../people/rights';
import { tagCatalogue } from './records/tags';

const answer = answersFor<TagServer>();

/**
 * Empty parts are dropped: "3,,5" gives 3 and 5, and an empty text gives nothing. It also splits
 * the names of customized tags, which therefore cannot contain a comma.
 */
const idsIn = (text: string) => text.split(',').filter(Boolean);

/** The catalogue of tags, and those of patients. The circles of friends ask for them, too. */
export const tagOperations = [
  answer('tagList', 'PUT', 'g', 'tag/list', () => ({ list: tagCatalogue })),

  answer(
    'addPatientTag',
    'POST',
    'k',
    'tagPatientUser/',
    ({ patientUserId, tagIds }: { patientUserId: Id; tagIds: string }, call) => {
      const { world, account } = call;
      const { tagList } = notesOf(world, account.userId, patientToTag(call, patientUserId).userId);
      for (const id of idsIn(tagIds)) {
        const { id: tagId, tagName } = findOrRefuse(tagCatalogue, { id }, '该标签不存在');
        // A catalogue tag the patient already has is skipped. Customized tags have no tagId and so
        // never block one.
        if (!tagList.some((tag) => tag.tagId === tagId)) tagList.push({ tagId, tagName, tagUserId: world.newId() });
      }
    },
  ),

  answer(
    'addCustomizedPatientTag',
    'POST',
    'k',
    'tagPatientUser/',
    ({ patientUserId, tagDetails }: { patientUserId: Id; tagDetails: string }, call) => {
      const { world, account } = call;
      const { tagList } = notesOf(world, account.userId, patientToTag(call, patientUserId).userId);
      tagList.push(...idsIn(tagDetails).map((tagName) => ({ tagName, tagUserId: world.newId() })));
    },
  ),

  answer('delTag', 'POST', 'k', 'tagPatientUser/', ({ tagPatientUserIds }, { world, account }) => {
    const removed = new Set(idsIn(tagPatientUserIds));
    for (const [pair, note] of notes(world)) {
      // The slash ends the doctor's id, so that doctor 12 does not reach the notes of doctor 123.
      if (!pair.startsWith(`${account.userId}/`)) continue;
      note.tagList = note.tagList.filter(({ tagUserId }) => !removed.has(String(tagUserId)));
    }
    return new WholeReply({ msg: '请求成功' });
  }),
];
