import { Injectable, inject } from '@angular/core';
import { UploadServerApis } from '@core/device/upload.server';
import { Refusal, type ServerReply, isNotRefused } from '@core/http/server-reply';
import { map } from 'rxjs';
import { HouseholdRegistration } from './registration';

/** What is examined for a level. */
interface ExaminationPackage {
  level: number;
  /** With "，" between them. */
  inspectionItems?: string | null;
  /** The examination by X-ray. */
  dicomItem?: string | null;
}

/** A disease that the applicant has declared. */
export interface DeclaredDisease {
  historyId: number;
  checkResult: string;
  diagnosisDate: string;
}

/** Stores the documents that an applicant has signed. */
@Injectable({ providedIn: 'root' })
export class HealthCertificateUploadServer extends UploadServerApis {
  private readonly registration = inject(HouseholdRegistration);

  getAllPackage() {
    return this.rows<ExaminationPackage>('POST', 'p', 'api/getAllPackage', {});
  }

  uploadNotificationBookSvgBase64(text: string) {
    return this.uploadFile('svg', text, 'housekeeper_notification_book');
  }

  uploadDeclarationSvgBase64(text: string) {
    return this.uploadFile('svg', text, 'housekeeper_declaration');
  }

  updateHealthStatementFileUrl(fileUrl: string) {
    const { authorInfoId } = this.registration;
    const path = 'questionnaire/updateHealthStatementFileUrl';
    return this.outcome('POST', 'o', path, { authorInfoId, fileUrl }, isNotRefused);
  }

  /** Here the reply's own `code` says whether it is done. */
  updateHealthDeclarationContent(healthDeclarationFileUrl: string, healthDeclarationContent: DeclaredDisease[]) {
    const { authorInfoId } = this.registration;
    const declaration = { authorInfoId, healthDeclarationContent, healthDeclarationFileUrl };
    return this.reply('POST', 'o', 'questionnaire/updateHealthDeclarationContent', declaration).pipe(
      map((reply: ServerReply & { code?: number | string }) => {
        if (Number(reply.code) !== 200) throw new Refusal({ msg: reply.msg });
        return reply;
      }),
    );
  }
}
