/*
 * Loads and shows what the server has on the drug passed in the navigation parameters. Entering
 * the page requests three independent parts: the insert, related content and prices. Each keeps
 * its own value, so one can show without the others. The handlers below then read those values or
 * the parameters to open the price list, the section index, linked entries or the page to go back
 * to.
 */
import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PopoverUtils } from '@core/overlays/popover-utils';
import location from '@icons/location-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import type { KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { DrugInfoComponent } from '../../components/drug-info/drug-info.component';
import { PopoverInfoComponent } from '../../components/popover-info/popover-info.component';
import { RecommendListComponent } from '../../components/recommend-list/recommend-list.component';
import { type KnowledgeDetail, PelkinBotServer } from '../../pelkin-bot.server';

/** What the bot knows about a drug: its package insert, what it costs, and what else there is for the same purpose. */
@Component({
  selector: 'drug-info-page',
  imports: [AppSharedModule, DrugInfoComponent, RecommendListComponent],
  templateUrl: './drug-info.page.html',
  styleUrls: ['../knowledge-title.css', './drug-info.page.css'],
})
export class DrugInfoPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(PelkinBotServer);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly popoverUtils = inject(PopoverUtils);
  @ViewChild(IonContent, { read: ElementRef }) private readonly content?: ElementRef<HTMLElement>;
  /**
   * Must stay above info, backUrl and title, because field initializers run in order and those
   * three read it.
   */
  private readonly params = this.appNavCtrl.getParams<`pelkin-bot/drug-info/${string}`>();

  readonly info = this.params?.info;
  readonly backUrl = this.params?.backUrl;
  readonly title = this.info?.show_msg ?? '';
  readonly mapPin = location;
  /** A reader at night is offered the phone's night mode. */
  nightMode = isNight(new Date().getHours());

  /**
   * Asserts that info is set, which holds because ionViewWillEnter returns before any refresh when
   * no entry was passed.
   */
  readonly detail = loaded(() => {
    const { show_id: id, show_field_id: fieldIds } = this.info!;
    return this.server.getPelkinDetail({ id, fieldIds, type: 'drug' }).pipe(map(insertOf));
  });
  readonly relate = loaded(() => this.server.findRelateContent(this.info!.type, this.info!.show_id));
  /**
   * A reply without data or without rows becomes an empty list, so readers of the value need no
   * further check.
   */
  readonly drugPriceList = loaded(() =>
    this.server.onLineQueryDrugPrice({ drugId: this.info!.show_id }).pipe(map((data) => data?.rows ?? [])),
  );

  ionViewWillEnter(): void {
    if (!this.info) return;
    // Runs again whenever the user comes back to the page, so parts that have a value are left
    // alone. A null insert is requested again; an empty price list is an array, counts as a value
    // and is not.
    for (const part of [this.detail, this.relate, this.drugPriceList]) if (!part.value) void part.refresh();
  }

  linkClick(items: KeywordMatch[]): void {
    this.knowledgePages.openLink(items, this.backUrl);
  }

  routerDrugPriceList(): void {
    // Hands over the rows already loaded here.
    void this.appNavCtrl.push('pelkin-bot/drug-price-list', { items: this.drugPriceList.value });
  }

  /**
   * Shares its name with the rxjs operator; the fields above call the operator, as they use no
   * `this`.
   */
  map(): void {
    void this.appNavCtrl.push('pelkin-bot/baidu-map');
  }

  popToPelkin(): void {
    // An empty backUrl falls back to the bot's home as well, which ?? would not do.
    this.appNavCtrl.back(this.backUrl || 'pelkin-bot/pelkin-bot-home');
  }

  presentPopover(event: Event): void {
    // Before the insert has arrived the index opens empty. The content element limits the search
    // for a section to this page.
    const componentProps = { items: this.detail.value?.items ?? [], contentEle: this.content?.nativeElement };
    void this.popoverUtils.openPopover(PopoverInfoComponent, { event, translucent: true, componentProps });
  }
}

/**
 * The range wraps past midnight, hence "or": 23 passes the first test and 4 the second, while 5
 * and 16 fail both.
 */
export const isNight = (hour: number): boolean => hour >= 17 || hour < 5;

/**
 * The server marks a complete insert by its keywords, of which there may be none. Null where the reply has no data: then the
 * page shows nothing, not even what stands around the insert.
 */
function insertOf(data: KnowledgeDetail | null | undefined) {
  // Strictly undefined: a null reply goes on and yields an object with no items, so the rest of
  // the page still shows.
  if (data === undefined) return null;
  // An empty keyword array is truthy, so [] keeps the sections and a missing list drops them.
  const items = (data?.keywords && data.detail) || [];
  return { items, keywords: data?.keywords, otherDrugList: data?.otherDrugList ?? [] };
}
