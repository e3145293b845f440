/*
 * Serves three kinds of medical history in a health record: operations, diseases and family
 * diseases. Saving and deleting are built once and spread in for each kind, while the lists differ
 * in what they send when empty. Reads and writes work on the same arrays of the stored record, so
 * a saved change shows in the next list. The checks on who may do what lie in `recordOf` and
 * `entryOf`, which the writing operations ask for 'writeEntries'.
 */
import type { Id } from '../../src/core/http/server-reply';
import type {
  DiseaseHistory,
  FamilyDiseaseHistory,
  MedicalHistoryServerApis,
  OperationRecord,
  OwnedBy,
} from '../../src/shared/health-record/server/medical-history.server';
import { daysAgo } from '../framework/days';
import { type Operation, answersFor, operation, required } from '../framework/operation';
import { entryOf, findEntry, recordOf } from './record';

const answer = answersFor<MedicalHistoryServerApis>();

export const historyOperations = [
  ...writingOperations<OperationRecord>('operations', 'recOperation'),
  ...writingOperations<DiseaseHistory>('diseases', 'recHistory'),
  ...writingOperations<FamilyDiseaseHistory>('familyDiseases', 'recFamily'),

  answer(
    'getOperationList',
    'PUT',
    'k',
    'recOperation/read/list',
    ({ healthRecordUserId }, call) => recordOf(call, healthRecordUserId).operations,
  ),

  answer(
    'getOperationDetail',
    'PUT',
    'k',
    'recOperation/read/detail',
    ({ id }, call) => findEntry(call, 'operations', id)?.entry,
  ),

  answer('getDiseaseHistoryList', 'PUT', 'k', 'recHistory/read/list', ({ healthRecordUserId }, call) => {
    const { diseases } = recordOf(call, healthRecordUserId);
    // Dates are compared as text. A disease that ends today already counts as over; one without an
    // end date goes on.
    const isOver = ({ endDateStr }: DiseaseHistory) => !!endDateStr && endDateStr <= daysAgo(0);
    const over = diseases.filter(isOver);
    // `list` stays an array even when empty, but `hisList` turns into null.
    return { list: diseases.filter((disease) => !isOver(disease)), hisList: over.length ? over : null };
  }),

  answer(
    'getDiseaseHistoryDetail',
    'PUT',
    'k',
    'recHistory/read/detail',
    ({ id }, call) => findEntry(call, 'diseases', id)?.entry,
  ),

  answer('getFamilyDiseaseHistoryList', 'PUT', 'k', 'recFamily/read/list', ({ healthRecordUserId }, call) => {
    const { familyDiseases } = recordOf(call, healthRecordUserId);
    // Nothing at all where there is nothing.
    return familyDiseases.length ? familyDiseases : undefined;
  }),

  answer(
    'getFamilyDiseaseHistoryDetail',
    'PUT',
    'k',
    'recFamily/read/detail',
    ({ id }, call) => findEntry(call, 'familyDiseases', id)?.entry,
  ),
];

/** Saving and deleting an entry, which the three kinds do alike. */
function writingOperations<T extends { id?: Id }>(
  kind: 'operations' | 'diseases' | 'familyDiseases',
  path: string,
): Operation[] {
  return [
    operation<OwnedBy<T>>('POST', 'k', path, ({ newPatientUserId, ...fields }, call) => {
      // A null owner becomes undefined, since `recordOf` takes an id or undefined.
      const entries: { id: number }[] = recordOf(call, newPatientUserId ?? undefined, 'writeEntries')[kind];
      // A missing, empty or zero id means a new entry.
      if (fields.id) {
        const { entry } = entryOf(call, kind, fields.id, 'writeEntries');
        // Fields that were not sent keep their old values. The stored id is put back last, because
        // the one sent may be text.
        Object.assign(entry, fields, { id: entry.id });
      } else {
        // New entries go to the front, and the fresh id has to follow the spread to replace an
        // empty one.
        entries.unshift({ ...fields, id: call.world.newId() });
      }
    }),

    operation<{ id: Id; newPatientUserId: Id }>('POST', 'k', `${path}/delete`, (params, call) => {
      required(params, 'newPatientUserId');
      const { record, position } = entryOf(call, kind, params.id, 'writeEntries');
      // The position holds only as long as nothing changes the array between the search and this
      // line.
      record[kind].splice(position, 1);
    }),
  ];
}
