/*
 * Builds the home of the professional edition on top of the shared edition home: slides, launcher
 * tiles, a message button and some direct links. Taps mostly go through `navigateStart`, where the
 * launcher finds the page for a key in the menus; a few targets are opened directly. `init` adds
 * the count of unread messages to what the base class loads.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { Router } from '@angular/router';
import { UserRoleType } from '@core/login/user-detail-info';
import { ToastUtils } from '@core/overlays/toast-utils';
import notificationsIcon from '@icons/notifications.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { ArticleStripComponent } from '@shared/home/article-strip.component';
import { EditionHomePage } from '@shared/home/edition-home.page';
import { LauncherTilesComponent } from '@shared/home/launcher-tiles.component';
import { SlidesComponent } from '@shared/slides/slides.component';
import { ZelkorinHomeServerApis } from '../../zelkorin-home.server';
import { zelkorinEntries, zelkorinMenus } from '../../zelkorin-menus';

/** The home of the professional edition. */
@Component({
  selector: 'zelkorin-app-home-page',
  imports: [AppSharedModule, SlidesComponent, LauncherTilesComponent, ArticleStripComponent],
  templateUrl: './zelkorin-app-home.page.html',
  styleUrls: ['../../../../shared/home/home-page.css', './zelkorin-app-home.page.css'],
})
export class ZelkorinAppHomePage extends EditionHomePage {
  private readonly router = inject(Router);
  private readonly toastUtils = inject(ToastUtils);
  readonly server = inject(ZelkorinHomeServerApis);
  protected readonly allMenus = zelkorinMenus;
  readonly notificationsIcon = notificationsIcon;

  /**
   * The order is tied to `silde`, which knows a slide only by its position: moving or adding one
   * here means changing the cases there.
   */
  readonly slides = [
    { picture: 'assets/imgs/banner-bg.png', text: '欢迎' },
    { picture: 'assets/imgs/banner/banner-1.png', text: '智慧社区' },
    { picture: 'assets/imgs/banner/banner-2.png', text: '智慧医典' },
    { picture: 'assets/imgs/banner/banner-3.png', text: '我的提问' },
    { picture: 'assets/imgs/banner/banner-4.png', text: '健康档案' },
  ];
  /**
   * Set by Angular once the view exists, so it must not be used in the constructor or in field
   * initialisers.
   */
  @ViewChild(SlidesComponent) sliders!: SlidesComponent;
  /**
   * The delay is in milliseconds: the next slide comes after five seconds, and the first follows
   * the last.
   */
  readonly slidesOpts = { autoplay: { delay: 5000 }, loop: true };
  messageNoReadTotal = 0;

  /**
   * Both loads run side by side, so a slow reminder count does not hold back the start of the base
   * class's work. If either fails, the returned promise fails too.
   */
  override async init(): Promise<void> {
    await Promise.all([super.init(), this.getMessageReminder()]);
  }

  async getMessageReminder(): Promise<void> {
    // `true` asks for unread reminders only. Without a reply the old count stays; a reply without
    // data sets it to 0.
    const reply = await this.untilClosed(this.server.getMessageReminder(true));
    if (reply) this.messageNoReadTotal = reply.data?.total ?? 0;
  }

  /** A touch stops the slides; they go on when it ends. */
  slideTouchEnd() {
    this.sliders.startAutoplay();
  }

  /** A tap on a slide, counted from 1. */
  silde(number: number) {
    switch (number) {
      case 1:
        void this.toastUtils.showToast('欢迎来到Vandrel，我们用心服务每一位用户。');
        break;
      case 2:
        void this.appNavCtrl.push('tabs/group/group-home');
        break;
      case 3:
        // Slides 3 and 5 pass a launcher key, so they open the same page as the tile with that
        // key. For the health record this depends on the user's role.
        void this.navigateStart('pelkin-bot');
        break;
      case 4:
        // Asks for the patient's view whatever the user's role is, since this slide is about one's
        // own questions and not one's answers.
        void this.appNavCtrl.push('group/question-list', { viewerRole: UserRoleType.Patient });
        break;
      case 5:
        void this.navigateStart('health-record');
        break;
    }
  }

  /**
   * Expects the key of a menu entry, which may differ from its page: `qa` opens question-answer.
   */
  async navigateStart(key: string): Promise<void> {
    // An app of its own, which does not come back here.
    if (key === 'quarnel-vtq') await this.router.navigateByUrl(key);
    else await this.launcher.launch(key, this.allMenus, zelkorinEntries);
  }

  navToMall() {
    void this.appNavCtrl.startModule('mall');
  }

  navToMedicalReport() {
    void this.appNavCtrl.startModule('medical-report');
  }

  navToHealthAnnouncementCreate() {
    void this.appNavCtrl.startModule('common-questionnaire/household-management/health-announcement-create');
  }

  navToSelfMedication() {
    void this.appNavCtrl.startModule('self-medication/first-main-category');
  }

  navToElectronicPrescription() {
    void this.appNavCtrl.startModule('electronic-prescription/patient-disease-information');
  }

  navToCivoranHome() {
    void this.router.navigateByUrl('civoran-app-home');
  }
}
