/*
 * Gathers a name, three dictionary choices and five lists of pictures in `authenticationInfo`,
 * then sends them as one form. The choices come from separate pages through `choose`, the pictures
 * through `onUploadFinished`, and both write into the same shared object. `authentication` checks
 * that everything is there, sends it, marks the user in the app's state as being verified and
 * closes the page. If sending brings no result, neither the state nor the page changes.
 */
import { Component, inject } from '@angular/core';
import { DoctorAuthenticationServerApis } from '@core/doctor/doctor-authentication.server';
import type { Id } from '@core/http/server-reply';
import { AuthenticationState, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { type FormCheck, FormChecks } from '@shared/forms/form-checks';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';

/** An entry of a dictionary, as the pickers give it. */
interface Choice {
  /**
   * Null until something has been chosen, which is what the checks before sending look for.
   */
  id: Id | null;
  name: string;
}

/** The pictures that prove who the doctor is, and what. */
const documents = [
  { field: 'idCardForward', name: '身份证人像面', placeholder: 'imgMoren', missing: '请上传您身份证人像面' },
  { field: 'idCardBackward', name: '身份证国徽面', placeholder: 'imgMoren-2', missing: '请上传您身份证国徽面' },
  { field: 'certDocPracList', name: '医师执业证', placeholder: 'imgMoren-3', missing: '请上传您的医师执业证' },
  { field: 'titleCertList', name: '医师职称证', placeholder: 'imgMoren-4', missing: '请上传您的医师职称证' },
  { field: 'docCertList', name: '医师资格证', placeholder: 'imgMoren-5', missing: '请上传您的医师资格证' },
] as const;

/** Where a doctor asks to be known as one. People of the platform look at what is sent. */
@Component({
  selector: 'doctor-authentication-page',
  imports: [AppSharedModule, ImagePickerDirective, PictureViewerComponent],
  templateUrl: './doctor-authentication.page.html',
  styleUrl: './doctor-authentication.page.css',
})
export class DoctorAuthenticationPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly serverApis = inject(DoctorAuthenticationServerApis);
  private readonly underLoading = underLoading();

  readonly documents = documents;

  /**
   * The picture lists carry the same keys as the `field` values in `documents`, so that the guard,
   * the checks and the template can reach them by `field`.
   */
  readonly authenticationInfo = {
    userName: '',
    department: { id: null, name: '' } as Choice,
    hospital: { id: null, name: '' } as Choice,
    position: { id: null, name: '' } as Choice,
    idCardForward: [] as string[],
    idCardBackward: [] as string[],
    certDocPracList: [] as string[],
    titleCertList: [] as string[],
    docCertList: [] as string[],
  };

  constructor() {
    // Only the five picture lists are given to the guard; the name and the three choices are not
    // among them.
    askBeforeLeaving(() => documents.map(({ field }) => this.authenticationInfo[field]));
  }

  navToDepartmentListPage(): Promise<void> {
    return this.choose('authentication/department-list', this.authenticationInfo.department);
  }

  navToHospitalListPage(): Promise<void> {
    return this.choose('authentication/hospital-list', this.authenticationInfo.hospital);
  }

  navToPositionListPage(): Promise<void> {
    return this.choose('authentication/position-list', this.authenticationInfo.position);
  }

  onUploadFinished([address]: string[], pictures: string[]): void {
    // Takes the first address alone and appends it to the given list in place. An empty upload
    // result gives undefined and adds nothing.
    if (address) pictures.push(address);
  }

  async authentication(): Promise<void> {
    // The rest object must end up with the picture lists only, so a new field of another kind has
    // to be named in this destructuring too.
    const { userName, department, hospital, position, ...pictures } = this.authenticationInfo;
    // The ids are compared with null rather than tested for truth, so an id of 0 would count as
    // chosen. An empty picture list has length 0 and therefore fails its check.
    const isComplete = this.formChecks.pass([
      [userName, '请输入姓名'],
      [department.id !== null, '请输入科室'],
      [hospital.id !== null, '请输入医院'],
      [position.id !== null, '请输入职称'],
      ...documents.map(({ field, missing }): FormCheck => [pictures[field].length, missing]),
    ]);
    if (!isComplete) return;

    // Lists travel as comma-separated strings. Both sides of the identity card share one field,
    // the portrait side first: `['f']` and `['b']` become `f,b`.
    const form = {
      userName,
      departmentId: department.id!,
      hospitalId: hospital.id!,
      positionId: position.id!,
      certDocPracList: pictures.certDocPracList.join(),
      titleCertList: pictures.titleCertList.join(),
      docCertList: pictures.docCertList.join(),
      idCardList: [...pictures.idCardForward, ...pictures.idCardBackward].join(),
    };
    const texts = { failure: '认证失败', onlySets: true };
    if (!(await this.underLoading(() => this.serverApis.authenticationDoctor(form), texts))) return;
    void this.toastUtils.showToast('认证申请已提交，请等待后台工作人员审核，认证通过后请重新登录', 3000);
    // Read after the request has finished, so the copy below starts from the user as it is by then
    // and changes nothing but `authentication`.
    const user = this.stateService.getState(userDetailInfoState.stateName);
    const authentication = AuthenticationState.Verifying;
    this.stateService.updateState(userDetailInfoState.stateName, { ...user, authentication });
    this.appNavCtrl.pop();
  }

  private async choose(
    address: `authentication/${'department' | 'hospital' | 'position'}-list`,
    field: Choice,
  ): Promise<void> {
    // The first await covers the navigation, the second the time until the list page closes.
    const { result } = await this.appNavCtrl.push(address);
    const choice = await result;
    // Writes into the object inside `authenticationInfo`; assigning a new one to the parameter
    // would leave the form unchanged. Closing the list without a choice keeps the earlier one.
    if (choice) Object.assign(field, { id: choice.id, name: choice.name });
  }
}
