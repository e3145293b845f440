import { type Id, Refusal, RequestFailure } from '@core/http/server-reply';
import { type Observable, firstValueFrom } from 'rxjs';
import type { MDTLaunchSubmitData, MdtLaunchDoctor } from '../../mdt-launch';
import type { MdtServerApis } from '../../mdt.server';

/**
 * Sends a launch: first the consultation, then its temporary secretaries and the other doctors, both at once.
 *
 * Where a request fails, the next try goes on from there. It creates no second consultation, and asks nobody twice.
 */
export class ConsultationLaunch {
  private patientInfoId?: Id;
  /** The request for it is on its way, or was not answered. */
  private mayExist = false;
  /** What has been done, for the user. */
  private msg = '发起成功';
  /** The user ids of doctors of whom the server knows by now, or is just being told. */
  private readonly named = new Set<string>();

  constructor(
    private readonly mdtServerApis: MdtServerApis,
    private readonly submitData: MDTLaunchSubmitData,
  ) {}

  /** What the user has to know before he leaves the launch in the middle. */
  get warning(): string | undefined {
    if (this.patientInfoId) return '会诊已发起，但还有医生没有通知到。离开后，可以在会诊的成员列表中继续邀请。';
    return this.mayExist ? '会诊可能已经发起。离开后，请先在“我的会诊任务”中查看，以免重复发起。' : undefined;
  }

  /** Gives the words in which the launch ends. A refusal of the server is such an end as well. */
  async send(doctors: readonly MdtLaunchDoctor[]): Promise<string> {
    try {
      this.patientInfoId ??= await this.create();
    } catch (error) {
      if (error instanceof Refusal) return error.reason || '发起失败';
      throw error;
    }
    try {
      await Promise.all([this.checkTempSecretary(doctors), this.checkInvite(doctors)]);
    } catch (error) {
      // Whoever took the whole launch for failed would begin another one.
      const msg = '会诊已发起，但还有医生没有通知到，请再点一次“完成”';
      if (!(error instanceof Refusal)) throw new RequestFailure({ msg }, error);
    }
    return this.msg;
  }

  private async create(): Promise<Id> {
    this.mayExist = true;
    try {
      const created = await firstValueFrom(this.mdtServerApis.createMdtPatientInfoByDoctor(this.submitData));
      return created.patientInfoId;
    } catch (error) {
      this.mayExist = RequestFailure.of(error).isUnanswered;
      throw error;
    }
  }

  private checkTempSecretary(doctors: readonly MdtLaunchDoctor[]): Promise<void> {
    const secretaries = doctors.filter(({ isTempSecretary }) => isTempSecretary);
    return this.tell('临时秘书设置', secretaries, (told) =>
      this.mdtServerApis.transferTempSecretary(told.map(({ userId }) => userId).join(), this.patientInfoId!),
    );
  }

  private checkInvite(doctors: readonly MdtLaunchDoctor[]): Promise<void> {
    const others = doctors.filter(({ isTempSecretary }) => !isTempSecretary);
    return this.tell('邀请 成员/秘书 ', others, (told) => {
      const invited = told.map((doctor) => {
        const { roleType, inviteType, userId } = doctor;
        return inviteType ? { roleType, inviteType, userId } : doctor;
      });
      return this.mdtServerApis.inviteDoctorWhenCreatePatient(invited, this.patientInfoId!);
    });
  }

  private async tell(
    what: string,
    doctors: readonly MdtLaunchDoctor[],
    request: (doctors: readonly MdtLaunchDoctor[]) => Observable<object>,
  ): Promise<void> {
    const untold = doctors.filter(({ userId }) => !this.named.has(String(userId)));
    if (!untold.length) return;
    for (const { userId } of untold) this.named.add(String(userId));
    try {
      await firstValueFrom(request(untold));
      this.msg += `，${what}成功`;
    } catch (error) {
      if (error instanceof Refusal) this.msg += `，${what}失败：${error.reason ?? ''}`;
      else for (const { userId } of untold) this.named.delete(String(userId));
      throw error;
    }
  }
}
