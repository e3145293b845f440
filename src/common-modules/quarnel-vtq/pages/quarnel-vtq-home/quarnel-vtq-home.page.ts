/*
 * Offers the services of the health house and guards the way into them. A tap first makes sure
 * that the user's details are complete; the two monitoring services then also need their machines
 * to be open, while the other two open directly. The table of buttons drives this: an entry with a
 * queue gets the second check and passes its queue type on. Besides that, the page loads its list
 * of headlines once and runs the slides while it is in view.
 */
import { Component, type OnInit, ViewChild, inject } from '@angular/core';
import { ErudaDebug } from '@core/debug/eruda-debug';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import bodyOutline from '@icons/body-outline.svg';
import clipboardOutline from '@icons/clipboard-outline.svg';
import happyOutline from '@icons/happy-outline.svg';
import megaphoneOutline from '@icons/megaphone-outline.svg';
import scanOutline from '@icons/scan-outline.svg';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { AppSharedModule } from '@shared/app-shared.module';
import { SlidesComponent } from '@shared/slides/slides.component';
import bot from '@theme/icons/bot.svg';
import { FooterTabsComponent } from '../../components/footer-tabs/footer-tabs.component';
import { ExamEndTimes } from '../../exam-end-times';
import { VtqQueueType } from '../../kiosk-queue';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import { UserInfoModalProvider } from './user-info-modal.provider';

/** What the health house offers. */
const buttons = [
  {
    id: 1,
    name: '健康监测A',
    resume: '智慧检测基本身体体质',
    address: 'quarnel-vtq/examination',
    queue: { key: '01', queueType: VtqQueueType.ExaminationA },
    look: { icon: bodyOutline, hue: 'hue-teal' },
  },
  {
    id: 2,
    name: '健康监测B',
    resume: '自动检测骨密度健康数据',
    address: 'quarnel-vtq/examination',
    queue: { key: '02', queueType: VtqQueueType.ExaminationB },
    look: { icon: scanOutline, hue: 'hue-blue' },
  },
  {
    id: 3,
    name: '健康评估',
    resume: '智慧评估身体健康状况，预测疾病隐患',
    address: 'quarnel-vtq/health-questionnarie-master/0',
    look: { icon: clipboardOutline, hue: 'hue-amber' },
  },
  {
    id: 4,
    name: '健康自查',
    resume: '智慧评估身心健康',
    address: 'quarnel-vtq/question-list',
    look: { icon: happyOutline, hue: 'hue-rose' },
  },
] as const;

/**
 * Thanks to "as const" this is a union of the exact entries, so that asking for "queue" in
 * itemSelected() narrows it to the ones that have a queue, with "01" or "02" as key.
 */
type ServiceEntry = (typeof buttons)[number];

/** The first page of the health house. */
@Component({
  selector: 'quarnel-vtq-home-page',
  imports: [AppSharedModule, FooterTabsComponent, IonFab, IonFabButton, SlidesComponent],
  templateUrl: './quarnel-vtq-home.page.html',
  styleUrls: ['../../../../shared/home/home-page.css', './quarnel-vtq-home.page.css'],
})
export class QuarnelVtqHomePage implements OnInit, ViewWillEnter, ViewWillLeave {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly userInfoModalProvider = inject(UserInfoModalProvider);
  private readonly toastUtils = inject(ToastUtils);
  private readonly erudaDebug = inject(ErudaDebug);
  private readonly examEndTimes = inject(ExamEndTimes);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();

  readonly icons = { bot, megaphoneOutline };
  readonly buttons = buttons;
  /**
   * Touching the slides does not end the autoplay; they move on every 3 seconds and start over
   * after the last.
   */
  readonly slideOption = { autoplay: { delay: 3000, disableOnInteraction: false }, loop: true, speed: 400 };

  /** Missing until they have come. */
  homeList?: { title: string }[];
  /**
   * Undefined as long as the view has no slides, hence the "?." where they are started and
   * stopped.
   */
  @ViewChild(SlidesComponent) slides?: SlidesComponent;

  /**
   * Runs once for each page created, unlike ionViewWillEnter(). Coming back from a service
   * therefore does not load the headlines again.
   */
  ngOnInit(): void {
    this.examEndTimes.removeStale();
    void this.homePageList();
  }

  ionViewWillEnter(): void {
    this.slides?.startAutoplay();
  }

  /**
   * Ionic keeps a page alive beneath the one pushed above it, so the slides would otherwise go on
   * moving unseen.
   */
  ionViewWillLeave(): void {
    this.slides?.stopAutoplay();
  }

  summonConsole(): void {
    this.erudaDebug.clickSummonEruda();
  }

  /** Opens a service once the health house knows the user, and where it is open now. */
  async itemSelected(entry: ServiceEntry): Promise<void> {
    const check = () => this.userInfoModalProvider.checkUserInfo();
    // No overlay here, since checkUserInfo() has its own loading display for the request and may
    // then open a dialog that the user has to work with.
    const isKnown = await this.underLoading(check, { overlay: false, onlyReads: true });
    // Undefined means that the check came to no result, for example because it failed; false means
    // that the user closed the dialog. Only the latter gets the hint below, so the two must not be
    // merged into one falsy test.
    if (isKnown === undefined) return;
    if (!isKnown) {
      void this.toastUtils.showToast('需要补充信息', 1500);
    } else if (!('queue' in entry)) {
      // Services without a queue need no machine, so the switches are not asked for.
      void this.appNavCtrl.push(entry.address);
    } else if (await this.vtqExaminationSwitchDetail(entry.queue.key)) {
      // Both monitoring services share one address; the queue type alone tells the examination
      // page which of them was chosen.
      void this.appNavCtrl.push(entry.address, { queueType: entry.queue.queueType });
    }
  }

  routerPelkin(): void {
    void this.appNavCtrl.push('pelkin-bot/pelkin-bot-home');
  }

  private async homePageList(): Promise<void> {
    this.homeList = await this.untilClosed(this.server.homePageList());
  }

  /** Whether the machines can be used now. Tells the user when, where they cannot. */
  private async vtqExaminationSwitchDetail(key: '01' | '02'): Promise<boolean> {
    const ask = () => this.server.vtqExaminationSwitchDetail();
    const answer = await this.underLoading(ask, { onlyReads: true, refused: '' });
    // Undefined when the request fails, when the reply has no detail, or when it does not name
    // this key.
    const service = answer?.detail?.[key];
    // Without an entry there are no opening hours to tell, so the service stays shut without the
    // message below.
    if (!service) return false;
    const { switchFlag, businessTimeFlag, beginTime, endTime } = service;
    // A service that is switched on but outside its hours counts as closed, and so does one
    // switched off within them. From 08:00 and 22:00 the message ends in "08:00 ~ 22:00" in both
    // cases.
    if (switchFlag && businessTimeFlag) return true;
    void this.toastUtils.showToast(`当前时段暂未开放该服务，开放时间为${beginTime} ~ ${endTime}`);
    return false;
  }
}
