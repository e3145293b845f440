/*
 * Keeps a copy of the stored user details and builds from it the menu and the flags that the page
 * shows. Details come in through one subscription made in the constructor, and whatever arrives
 * there replaces the copy and rebuilds the menu. Entering the page asks the server for the details
 * and for the total of unread messages, without holding up the page. Taps go out again through the
 * navigation controller, save for the follow-up code, which may end in a toast.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { whenPublished } from '@core/events/when-published';
import { isCode } from '@core/http/codes';
import { LoginStateProvider } from '@core/login/login-state-provider';
import {
  AuthenticationState,
  type UserDetailInfo,
  UserRoleType,
  isVerified,
  userDetailInfoState,
} from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import ribbon from '@icons/ribbon.svg';
import shieldCheckmark from '@icons/shield-checkmark.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { ownRecord } from '@shared/health-record/own-record';
import { TileNamePipe } from '@shared/home/tile-name.pipe';
import { loaded } from '@shared/loading/loaded';
import { DrawnIconDirective } from '@shared/pictures/drawn-icon.directive';
import { type PannelAction, UserPannelComponent } from '../../components/user-pannel/user-pannel.component';
import { MyInfoServer } from '../../my-info.server';
import { menuLooks } from './menu-looks';

interface MenuEntry {
  title: string;
  /**
   * Being a key of menuLooks, a name without a look there does not compile.
   */
  iconClass: keyof typeof menuLooks;
  /** Not for this user, or not in this build. */
  disabled?: boolean;
  handler(): unknown;
}

/**
 * The flag of a group stands beside those of its entries: the doctors' tools are switched by the
 * group alone, the last two groups entry by entry.
 */
interface MenuGroup {
  meneName: string;
  disabled?: boolean;
  menuContent: MenuEntry[];
}

/** The last tab of every edition: who the user is, and the way to everything of the user's own. */
@Component({
  selector: 'my-info-home-page',
  imports: [AppSharedModule, DrawnIconDirective, TileNamePipe, UserPannelComponent],
  templateUrl: './my-info-home.page.html',
  styleUrl: './my-info-home.page.css',
})
export class MyInfoHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly toast = inject(ToastUtils);
  private readonly myInfoServer = inject(MyInfoServer);
  private readonly environment = inject(ENVIRONMENT);
  private readonly untilClosed = untilClosed();
  /**
   * A template reaches only members of its class, so the imported looks and icons are held as
   * fields.
   */
  readonly looks = menuLooks;
  readonly icons = { ribbon, shieldCheckmark };

  userInfo: UserDetailInfo = {};
  featureList: MenuGroup[] = [];
  messageNoReadTotal = 0;

  /** What the server says of the user may have changed since the last visit: an income, a score, a verification. */
  readonly details = loaded(async () => {
    // The reload has to be over before the user is read, or the details handed on could be those
    // of the last visit.
    await this.loginStateProvider.initUserDetailInfo();
    return this.loginStateProvider.user();
  });

  /**
   * takeUntilDestroyed() without an argument needs an injection context, so the subscription
   * belongs here and not in ionViewWillEnter, which would also add another one at each visit.
   */
  constructor() {
    this.stateService
      .subscribeState(userDetailInfoState.stateName)
      .pipe(takeUntilDestroyed())
      .subscribe((userInfo) => {
        // Must come before the menu is built, since initFeatureList reads the role and the
        // verification from this field.
        this.userInfo = userInfo;
        this.initFeatureList();
      });
    // Lets other code have the unread total fetched again by publishing this event, while the page
    // is not being entered.
    whenPublished('my-info-home:update', () => this.getMessageReminder());
  }

  /**
   * Ionic keeps a page alive while others lie on top of it, so this runs at each return, the
   * constructor only once. The two requests run side by side, and neither waits for the other.
   */
  ionViewWillEnter(): void {
    void this.details.refresh();
    void this.getMessageReminder();
  }

  get isVerified(): boolean {
    return isVerified(this.userInfo.authentication);
  }

  /** Doctors and assistants earn money, and much of the app opens to them once they are verified. */
  get isProfessional(): boolean {
    // Before any details have come, roleType is undefined. The "!" only quiets the compiler;
    // includes(undefined) then gives false.
    return [UserRoleType.Doctor, UserRoleType.Assistant].includes(this.userInfo.roleType!);
  }

  /** Whoever is no patient is asked to prove it. */
  get needsAuthentication(): boolean {
    const { NotVerified, Failed } = AuthenticationState;
    const { roleType, authentication } = this.userInfo;
    // For a patient the result is false whatever the authentication says, since the second half is
    // not looked at.
    return roleType !== UserRoleType.Patient && isCode(authentication, NotVerified, Failed);
  }

  async getMessageReminder(): Promise<void> {
    const reminders = await this.untilClosed(this.myInfoServer.getMessageReminder());
    // When nothing comes back, the former total stays instead of dropping to 0.
    if (reminders) this.messageNoReadTotal = reminders.total;
  }

  /**
   * Takes the actions of the user panel and, besides them, the finance entry of the menu. There is
   * no default: with strict null checks, a new PannelAction without a case of its own does not
   * compile.
   */
  userPannelAction(action: PannelAction | 'finance'): Promise<unknown> {
    console.log(`MyInfoHomePage.userPannelAction: ${action}`);
    switch (action) {
      case 'switchAccount':
        return this.appNavCtrl.startModule('multi-account');
      case 'message':
        return this.appNavCtrl.startModule('message/message-home');
      case 'updateUserInfo':
        // Verification decides here, not the role: a doctor who is not verified yet edits the same
        // page as a patient.
        return this.isVerified
          ? this.appNavCtrl.push('my-info/update-doctor-data')
          : this.appNavCtrl.push('my-info/update-patient-data');
      case 'finance':
        return this.userInfo.roleType === UserRoleType.Doctor
          ? this.appNavCtrl.startModule('finance/finance-home')
          : this.appNavCtrl.startModule('finance/account-detail');
    }
  }

  navToHealthRecord() {
    const { url, params } = ownRecord(this.userInfo);
    return this.appNavCtrl.startModule(url, params);
  }

  authentication() {
    return this.appNavCtrl.startModule('authentication');
  }

  healthRecordPermission() {
    return this.appNavCtrl.push('my-info/health-permission');
  }

  /**
   * Makes the whole list anew, as the flags are plain values worked out once and do not follow
   * userInfo. Entries that do not apply stay in the list with disabled set. For a verified doctor
   * in a production build in the native shell, the doctors' tools, help and settings are open,
   * while the services group, finance, the change of role and the invitation are disabled.
   */
  private initFeatureList(): void {
    const { production, platform } = this.environment;
    const isShell = platform.buildTarget === BuildPlatform.NativeShell;
    const isDoctor = this.userInfo.roleType === UserRoleType.Doctor;
    // Gives back a function, so that the module starts at the tap and not while the list is being
    // built.
    const start = (url: string) => () => this.appNavCtrl.startModule(url);

    this.featureList = [
      {
        meneName: '医生工具',
        disabled: !isDoctor,
        menuContent: [
          { title: '随访二维码', iconClass: 'qrCode', handler: () => this.showFollowUpCode() },
          { title: '发表文章', iconClass: 'article', handler: start('article') },
          { title: '常用语', iconClass: 'commonLanguage', handler: start('my-info/common-phrase-management') },
        ],
      },
      {
        meneName: '我的服务',
        disabled: production,
        menuContent: [
          {
            title: '评测报告',
            iconClass: 'review',
            handler: start('health-management/health-evaluation/health-assessment-list'),
          },
          { title: '我的计划', iconClass: 'plan', handler: start('health-management/health-plan/health-my-plan') },
        ],
      },
      {
        meneName: '常用工具',
        menuContent: [
          {
            title: '我的财务',
            iconClass: 'finance',
            disabled: isDoctor,
            // Goes through userPannelAction, which holds the choice between the two finance pages
            // in one place.
            handler: () => this.userPannelAction('finance'),
          },
          { title: '健康助手', iconClass: 'health-assistant', handler: start('health-assistant') },
          { title: '上传记录', iconClass: 'upload', handler: start('my-info/upload-management') },
          { title: '我的积分', iconClass: 'points', handler: start('points/points-home') },
          { title: '我的收藏', iconClass: 'favourite', handler: start('my-info/favourite') },
        ],
      },
      {
        meneName: '更多',
        menuContent: [
          { title: '联系客服', iconClass: 'customer', handler: start('my-info/support') },
          {
            title: '切换角色',
            iconClass: 'role',
            disabled: !isShell || this.isVerified,
            handler: () => this.appNavCtrl.push('my-info/role-type-select'),
          },
          { title: '推荐邀请', iconClass: 'invite', disabled: production, handler: start('my-info/invite-app') },
          { title: '帮助中心', iconClass: 'help', disabled: !isShell, handler: start('help-center') },
          { title: '设置', iconClass: 'settings', disabled: !isShell, handler: start('my-info/settings') },
        ],
      },
    ];
  }

  /**
   * The group is open to every doctor, verified or not, so the verification is checked here at the
   * tap. An unverified doctor gets the toast and stays on the page.
   */
  private showFollowUpCode() {
    return this.isVerified
      ? this.appNavCtrl.startModule('group/group-invite')
      : this.toast.showToast('此功能尚未开通，请认证成功后使用');
  }
}
