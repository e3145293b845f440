import type {
  DiseaseHistory,
  FamilyDiseaseHistory,
  MedicalHistoryServerApis,
  OperationRecord,
} from '../../src/shared/health-record/server/medical-history.server';
import { daysAgo } from '../framework/days';
import { type Operation, operation } from '../framework/operation';
import { type Id, entryOf, recordOf } from './record';

type Owned<T> = T & { newPatientUserId?: Id };

export const historyOperations = [
  ...entryOperations<OperationRecord>('operations', 'recOperation'),
  ...entryOperations<DiseaseHistory>('diseases', 'recHistory'),
  ...entryOperations<FamilyDiseaseHistory>('familyDiseases', 'recFamily'),

  operation<{ healthRecordUserId?: Id }, MedicalHistoryServerApis['getOperationList']>(
    'PUT',
    'k',
    'recOperation/read/list',
    ({ healthRecordUserId }, call) => recordOf(call, healthRecordUserId).operations,
  ),

  operation<{ healthRecordUserId?: Id }, MedicalHistoryServerApis['getDiseaseHistoryList']>(
    'PUT',
    'k',
    'recHistory/read/list',
    ({ healthRecordUserId }, call) => {
      const { diseases } = recordOf(call, healthRecordUserId);
      const isOver = ({ endDateStr }: DiseaseHistory) => !!endDateStr && endDateStr <= daysAgo(0);
      const over = diseases.filter(isOver);
      return { list: diseases.filter((disease) => !isOver(disease)), hisList: over.length ? over : null };
    },
  ),

  operation<{ healthRecordUserId?: Id }, MedicalHistoryServerApis['getFamilyDiseaseHistoryList']>(
    'PUT',
    'k',
    'recFamily/read/list',
    ({ healthRecordUserId }, call) => {
      const { familyDiseases } = recordOf(call, healthRecordUserId);
      // Nothing at all where there is nothing.
      return familyDiseases.length ? familyDiseases : undefined;
    },
  ),
];

/** Reading, saving and deleting one entry, which the three kinds do alike. */
function entryOperations<T extends { id?: Id }>(
  kind: 'operations' | 'diseases' | 'familyDiseases',
  path: string,
): Operation[] {
  return [
    operation<{ id: Id }>('PUT', 'k', `${path}/read/detail`, ({ id }, call) => entryOf(call, kind, id).entry),

    operation<Owned<T>>('POST', 'k', path, ({ newPatientUserId, ...fields }, call) => {
      if (fields.id) {
        const { entry } = entryOf(call, kind, fields.id, 'writeEntries');
        Object.assign(entry, fields, { id: entry.id });
      } else {
        const entries: { id: number }[] = recordOf(call, newPatientUserId, 'writeEntries')[kind];
        entries.unshift({ ...fields, id: call.world.newId() });
      }
    }),

    operation<{ id: Id }>('POST', 'k', `${path}/delete`, ({ id }, call) => {
      const { record, position } = entryOf(call, kind, id, 'writeEntries');
      record[kind].splice(position, 1);
    }),
  ];
}
