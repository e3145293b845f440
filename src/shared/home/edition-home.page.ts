import { DestroyRef, Directive, type OnInit, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { afterFrame } from '@core/timing/after-frame';
import { ENVIRONMENT } from '@core/environment/environment';
import { loginState } from '@core/login/login-state';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import type { InformationItem } from '@shared/components/information-list/information-list.component';
import type { InformationLabel } from '@shared/components/label-list/label-list.component';
import type { HomeServerApis } from './home.server';
import { Launcher, type LauncherMenu, menusFor } from './launcher';

/**
 * What the editions' homes have in common: the menus for the signed-in user, and the popular articles under their
 * labels. An edition adds its own menus, its server class and whatever else it shows.
 */
@Directive()
export abstract class EditionHomePage implements OnInit, ViewWillEnter {
  readonly environment = inject(ENVIRONMENT);
  readonly stateService = inject(StateService);
  readonly appNavCtrl = inject(AppNavController);
  readonly launcher = inject(Launcher);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly untilClosed = untilClosed();
  abstract readonly server: HomeServerApis;

  /** The edition's menus, for whatever user and build. */
  protected abstract readonly allMenus: LauncherMenu[];

  userInfo: UserDetailInfo = this.stateService.getState(userDetailInfoState.stateName);
  menus: LauncherMenu[] = [];
  /** The first articles are on their way. */
  loading = true;
  labelList: InformationLabel[] = [];
  currentLabel: Partial<InformationLabel> = {};
  informationList: InformationItem[] = [];

  ngOnInit() {
    // After a login the page enters again. The user's details may come later still.
    this.stateService
      .subscribeState(loginState.stateName)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.showUser());
  }

  ionViewWillEnter() {
    void this.init();
  }

  /** Loads what may have changed since the last visit. The article strip starts at the first label again. */
  async init(): Promise<void> {
    this.showUser();
    this.loading = !this.informationList.length;
    // The articles stand below what people come for.
    await afterFrame();
    if (await this.getLabelList()) await this.getInfolist();
    this.loading = false;
  }

  /** Says whether the labels have come. */
  async getLabelList(): Promise<boolean> {
    const labels = await this.untilClosed(this.server.labelList());
    if (!labels) return false;
    this.labelList = labels;
    if (labels.length) this.setCurrentLabel(labels[0]!);
    return true;
  }

  async getInfolist(): Promise<void> {
    const { labelId } = this.currentLabel;
    const articles = await this.untilClosed(this.server.list(labelId));
    // The user may have chosen another label meanwhile.
    if (articles && labelId === this.currentLabel.labelId) this.informationList = articles;
  }

  labelSelected(label: InformationLabel): Promise<void> {
    this.setCurrentLabel(label);
    return this.getInfolist();
  }

  informationSelect(item: InformationItem) {
    void this.appNavCtrl.push('information/information-detail', { item });
  }

  private setCurrentLabel({ labelId, labelName }: Partial<InformationLabel>) {
    this.currentLabel = { labelId, labelName };
  }

  private showUser() {
    this.userInfo = this.stateService.getState(userDetailInfoState.stateName);
    this.menus = menusFor(this.allMenus, this.userInfo, this.environment);
  }
}
