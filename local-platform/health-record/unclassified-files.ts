/*
 * Lists, saves and deletes pictures of sheets that have no values read from them. The pictures of
 * all users lie in one list per world, outside the health records, so each operation first asks
 * `recordOf` for the record and then goes by its `userId`.
 */
import type { Id } from '../../src/core/http/server-reply';
import { fileTypes } from '../../src/common-modules/health-record/modules/unclassified-file/file-types';
import type { UnclassifiedFileServerApis } from '../../src/common-modules/health-record/modules/unclassified-file/unclassified-file.server';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { answersFor, findOrRefuse, pageOf, required } from '../framework/operation';
import { worldPart } from '../framework/world';
import { recordOf } from './record';

const answer = answersFor<UnclassifiedFileServerApis>();

interface KeptPicture {
  userId: number;
  examId: number;
  reportImageUrl: string;
  /**
   * The name of the file type, not the key that is sent.
   */
  reportType: string;
}

/** The newest first. */
const keptPictures = worldPart((): KeptPicture[] => [
  { userId: 1001, examId: 9102, reportImageUrl: '/api/i/sheets/ultrasound.svg', reportType: '辅助检查' },
  { userId: 1001, examId: 9101, reportImageUrl: '/api/i/sheets/receipt.svg', reportType: '未归类' },
]);

interface OfRecord {
  healthRecordUserId?: Id;
}

/** Pictures of sheets that a record keeps as they are. */
export const unclassifiedFileOperations = [
  answer(
    'getUnclassifiedFilelist',
    'POST',
    'k',
    'noReportExam/list',
    ({ healthRecordUserId, ...page }: OfRecord & PageRequest, call) => {
      const { userId } = recordOf(call, healthRecordUserId);
      const pictures = keptPictures(call.world).filter((picture) => picture.userId === userId);
      // Paged after filtering, so that other users' pictures do not count towards a page.
      return pageOf(pictures, page).map(({ examId, reportImageUrl, reportType }) => {
        return { examId, reportImageUrl, reportType };
      });
    },
  ),

  answer(
    'saveUnclassifiedFile',
    'POST',
    'k',
    'noReportExam/save',
    (params: OfRecord & { reportImageUrl: string; reportType: number }, call) => {
      const { userId } = recordOf(call, params.healthRecordUserId, 'writeEntries');
      const reportImageUrl = required(params, 'reportImageUrl');
      // Looked up before anything is stored, so a request that fails here leaves the list
      // unchanged.
      const { name } = findOrRefuse(fileTypes, { key: params.reportType }, '请选择分类');
      keptPictures(call.world).unshift({ userId, examId: call.world.newId(), reportImageUrl, reportType: name });
    },
  ),

  answer('deleteUnclassifiedFile', 'POST', 'k', 'noReportExam/delete', ({ healthRecordUserId, examId }, call) => {
    const { userId } = recordOf(call, healthRecordUserId, 'writeEntries');
    const pictures = keptPictures(call.world);
    // `indexOf` compares by identity: what is found must be an element of this same list, since −1
    // would cut off the last picture. The user id is part of the search, so that the `examId`
    // alone does not decide.
    pictures.splice(pictures.indexOf(findOrRefuse(pictures, { userId, examId })), 1);
  }),
];
