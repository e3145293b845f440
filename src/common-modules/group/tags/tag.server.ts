import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import { map } from 'rxjs';
import type { PatientTag } from './tag';

/** The tags of a doctor's patients. */
@Injectable({ providedIn: 'root' })
export class TagServer extends ServerApis {
  /** The catalogue of tags, flat: to "set" a patient's, or to "query" patients by. */
  tagList(type: 'set' | 'query') {
    return this.reply<{ list?: PatientTag[] | null }>('PUT', 'g', 'tag/list', { type });
  }

  /** `tagIds` of the catalogue, joined by ",". */
  addPatientTag(patientUserId: Id, tagIds: string) {
    return this.reply('POST', 'k', 'tagPatientUser/addPatientTag', { patientUserId, tagIds });
  }

  /** `tagDetails` are the doctor's own words, joined by ",". */
  addCustomizedPatientTag(patientUserId: Id, tagDetails: string) {
    return this.reply('POST', 'k', 'tagPatientUser/addCustomizedPatientTag', { patientUserId, tagDetails });
  }

  /**
   * The `tagUserId`s, joined by ",". The server says only by its `msg` whether it has removed them: gives why not, or
   * nothing.
   */
  delTag(tagPatientUserIds: string) {
    return this.reply('POST', 'k', 'tagPatientUser/delTag', { tagPatientUserIds }).pipe(
      map(({ msg }) => (msg === '请求成功' ? undefined : msg || '标签删除失败')),
    );
  }
}
