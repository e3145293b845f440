/*
 * Shows the stored details of a doctor and saves each change at once. Pictures and the phone go to
 * the doctor's record, while name, department, position and hospital go to the authentication
 * data. Both ways meet in save, which puts the saves in a queue, reads the details again after
 * each and tells the user. The new values return to the page through the subscription in the
 * constructor, not from the methods that sent them.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  type DoctorAuthenticationForm,
  DoctorAuthenticationServerApis,
} from '@core/doctor/doctor-authentication.server';
import { ENVIRONMENT, Project } from '@core/environment/environment';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { inTurn } from '@core/timing/in-turn';
import { AppSharedModule } from '@shared/app-shared.module';
import { AvatarPickerDirective, type UploadedPictures } from '@shared/pictures/image-picker.directive';
import { spacedToMarkup } from '@shared/text/markup';
import { type Observable, concatMap, map } from 'rxjs';
import { MyInfoServer } from '../../my-info.server';

/**
 * Serves the alert twice, as its message and as the placeholder of its input.
 */
const question = '请输入您想修改的内容';

/** What is known of a verified doctor. Each field is saved by itself, as soon as it has changed. */
@Component({
  selector: 'update-doctor-data-page',
  imports: [AppSharedModule, AvatarPickerDirective],
  templateUrl: './update-doctor-data.page.html',
  styleUrl: './update-doctor-data.page.css',
})
export class UpdateDoctorDataPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly serverApis = inject(MyInfoServer);
  private readonly authenticationServerApis = inject(DoctorAuthenticationServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  /** A picture is saved while the user goes on to the next field. */
  private readonly inTurn = inTurn();

  /** In the public-health edition, doctors stay at their hospital. */
  readonly canChangeHospital = inject(ENVIRONMENT).project.projectId !== Project.Civoran;

  userInfo: UserDetailInfo = {};
  /** The profile text as markup: nothing in it is any, and its lines and blanks stay. */
  profile = '';

  constructor() {
    inject(StateService)
      .subscribeState(userDetailInfoState.stateName)
      .pipe(takeUntilDestroyed())
      .subscribe((userInfo) => {
        // The alert takes its first value from this field and saveDoctor the id, so both work with
        // the details that came last.
        this.userInfo = userInfo;
        this.profile = spacedToMarkup(userInfo.workExperience ?? '');
      });
  }

  /**
   * Takes the first picture only. Without the overlay the page stays usable while the picture is
   * being saved.
   */
  onUploadFinished([faceUrl]: UploadedPictures): Promise<void> {
    return this.saveDoctor({ faceUrl }, { overlay: false });
  }

  /**
   * Opens an alert that holds the present value, and saves from its button. The promise returned
   * belongs to the alert, not to the saving, which runs on by itself.
   */
  updateInfo(field: 'name' | 'phone') {
    const save = ({ text }: { text: string }) => {
      // The handler returns nothing, and an Ionic alert stays open only for false. After an empty
      // text the alert is therefore gone, and the user has to open it again.
      if (!text) void this.toastUtils.showToast('请输入内容');
      else void (field === 'name' ? this.saveVerified({ userName: text }) : this.saveDoctor({ phone: text }));
    };
    return this.alertUtils.showAlert({
      header: field,
      message: question,
      inputs: [{ name: 'text', placeholder: question, value: this.userInfo[field] }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '保存', handler: save },
      ],
    });
  }

  async updateDepartment(): Promise<void> {
    const departmentId = await this.choose('authentication/department-list');
    // Who leaves the list without a choice gives undefined, and nothing is sent. An id of 0 would
    // count as no choice as well.
    if (departmentId) await this.saveVerified({ departmentId });
  }

  async updatePosition(): Promise<void> {
    const positionId = await this.choose('authentication/position-list');
    if (positionId) await this.saveVerified({ positionId });
  }

  async updateHospital(): Promise<void> {
    const hospitalId = await this.choose('authentication/hospital-list');
    if (hospitalId) await this.saveVerified({ hospitalId });
  }

  /**
   * Waits twice: first for the page to open, then for its result, which comes when it closes. The
   * details are read again however the page was left.
   */
  async updateDoctorProfile(): Promise<void> {
    const { result } = await this.appNavCtrl.push('my-info/update-doctor-profile');
    await result;
    await this.loginStateProvider.initUserDetailInfo();
  }

  /** The id of what the user has chosen there, if anything. */
  private async choose(
    address: `authentication/${'department' | 'hospital' | 'position'}-list`,
  ): Promise<number | undefined> {
    const { result } = await this.appNavCtrl.startModule(address);
    return (await result)?.id;
  }

  /**
   * Sends the changed field alone, with no id and none of the other fields.
   */
  private saveVerified(change: Partial<DoctorAuthenticationForm>): Promise<void> {
    return this.save(this.authenticationServerApis.authenticationDoctor(change));
  }

  /**
   * Adds the doctor's id as it stands when the save is asked for, not when its turn comes.
   */
  private saveDoctor(change: { faceUrl: string } | { phone: string }, options?: UnderLoadingOptions): Promise<void> {
    return this.save(this.serverApis.saveOrUpdateDoctor({ id: this.userInfo.doctorId, ...change }), options);
  }

  /** What the server has made of it is shown before the user is told. */
  private save(sent: Observable<object>, options?: UnderLoadingOptions): Promise<void> {
    // Reading the details is part of the saving: concatMap starts it only after the server has
    // answered, and true comes out only when both are through. If either fails, the whole counts
    // as not saved.
    const savedAndRead = () =>
      sent.pipe(
        concatMap(() => this.loginStateProvider.initUserDetailInfo()),
        map(() => true),
      );
    // One save at a time: a name typed while a picture is under way waits until the picture is
    // saved and its details are read. This holds as long as the observable starts its request on
    // being subscribed to, as those of HttpClient do.
    return this.inTurn(async () => {
      const isSaved = await this.underLoading(savedAndRead, { success: '修改成功', onlySets: true, ...options });
      // Without an answer, the server may have saved it all the same.
      if (!isSaved) void this.loginStateProvider.initUserDetailInfo();
    });
  }
}
