import { Directive, inject } from '@angular/core';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { UserVerificationComponent } from '@shared/components/user-verification/user-verification.component';
import { type BasicUserInfo, HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { ProfileProvider } from '@shared/health-record/server/profile.server';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { RecordPage } from './record.page';

/**
 * What the homes of a record have in common: the person's card, the health indicators, and the check that the signed-in
 * user's identity is on file. A home loads whatever it shows on every entry.
 */
@Directive()
export abstract class RecordHomePage<Params extends object = object>
  extends RecordPage<Params>
  implements ViewWillEnter
{
  readonly healthRecordServerApis = inject(HealthRecordServerApis);
  readonly profileProvider = inject(ProfileProvider);
  protected readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  protected readonly untilClosed = untilClosed();

  readonly person = loaded(
    () =>
      this.healthRecordServerApis
        .getBasicUserInfo(this.healthRecordUserId)
        .pipe(map((info): BasicUserInfo => info ?? {})),
    this.access,
  );
  readonly indicators = loaded(
    () =>
      this.healthRecordServerApis
        .getRadarChartDetail(this.healthRecordUserId)
        .pipe(map((detail) => ({ ...detail, indexList: detail?.indexScoreList }))),
    this.access,
  );

  /** Only what the last entry has asked for counts: a late answer to a former one would ask the user twice. */
  private readonly identity = loaded(() => this.profileProvider.userInfoVerification(), { failure: '' });

  abstract ionViewWillEnter(): void;

  async navToBasicInformationUpdate(): Promise<void> {
    const { result } = await this.openRecordPage('health-record/basic-information-update');
    if (await result) this.person.forget();
  }

  async initRadarChart(): Promise<void> {
    const isAnswered = await this.indicators.refresh();
    const message = this.indicators.value?.warning;
    if (isAnswered && message) await this.alertUtils.showAlert({ header: '提醒', message });
  }

  /** Only viewers who may write entries are asked for name and identity document; the page closes without them. */
  async completeBasicInformation(): Promise<void> {
    if (!this.healthRecordStateProvider.permissionReportIndexWrite()) return;
    // Nothing waits for it: after a save, `refresh` would cover the record until it comes.
    if (!(await this.identity.renew({ overlay: false }))) return;
    const known = this.identity.value?.data ?? {};
    if (known.result) return;
    const params = { ...known, isOwner: this.isOwner };
    const dialog = this.modalUtils.openDialog<{ hasVerification?: boolean }>(UserVerificationComponent, params);
    const closed = await this.untilClosed(dialog.then((result) => result ?? {}));
    if (!closed) return;
    // The number says how old the person is, too.
    if (closed.hasVerification) void this.person.refresh();
    else this.appNavCtrl.pop();
  }
}
