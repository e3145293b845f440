/*
 * Shows one entry of the knowledge base together with related content. The entry comes with the
 * navigation parameters; on entering, the page fetches its sections from the address that suits
 * its type and brings the differing replies into one shape. Links in the text open further pages
 * of this kind, and each hands on backUrl, so that popToPelkin leads from any depth to where the
 * reader started.
 */
import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PopoverUtils } from '@core/overlays/popover-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import type { KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { PelkinInfoListComponent } from '../../components/pelkin-info-list/pelkin-info-list.component';
import { PopoverInfoComponent } from '../../components/popover-info/popover-info.component';
import { RecommendListComponent } from '../../components/recommend-list/recommend-list.component';
import {
  type BotMatchedEntity,
  type KnowledgeDetail,
  type KnowledgeField,
  PelkinBotServer,
} from '../../pelkin-bot.server';

type Sections = KnowledgeDetail | KnowledgeField[] | null | undefined;

/** What the bot knows about a disease, a lab value, a hospital and so on. */
@Component({
  selector: 'pelkin-detail-page',
  imports: [AppSharedModule, PelkinInfoListComponent, RecommendListComponent],
  templateUrl: './pelkin-detail.page.html',
  styleUrls: ['../knowledge-title.css', './pelkin-detail.page.css'],
})
export class PelkinDetailPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(PelkinBotServer);
  private readonly popoverUtils = inject(PopoverUtils);
  @ViewChild(IonContent, { read: ElementRef }) private readonly content?: ElementRef<HTMLElement>;
  private readonly params = this.appNavCtrl.getParams<`pelkin-bot/pelkin-detail/${string}`>();

  readonly info = this.params?.info;
  readonly backUrl = this.params?.backUrl;
  readonly title = this.info?.show_name || this.info?.show_msg || this.info?.hospital_cn_name;
  /** The entry is its own text, and there is no more to it. */
  readonly isText = ['template', 'symptom'].includes(this.info?.type ?? '');

  /**
   * Both loaders read info!, so they may be refreshed only after ionViewWillEnter has made sure
   * that there is an entry.
   */
  readonly detail = loaded(() => this.getDetail(this.info!).pipe(map(sectionsOf)));
  readonly relate = loaded(() => this.server.findRelateContent(this.info!.type, this.info!.show_id));

  ionViewWillEnter(): void {
    if (!this.info || this.isText) return;
    // What is already loaded is kept when the reader returns from a linked page. An entry without
    // readable sections has null here and is asked for again.
    if (!this.detail.value) void this.detail.refresh();
    if (!this.relate.value) void this.relate.refresh();
  }

  private getDetail({ type, show_id, show_field_id, hospital_id }: BotMatchedEntity): Observable<Sections> {
    switch (type) {
      case 'disease':
      case 'drug':
      case 'index':
      case 'med_lab_science':
        return this.server.getPelkinDetail({ id: show_id, fieldIds: show_field_id, type });
      case 'hospital':
        return this.server.getHospitalDetail({ id: hospital_id, fieldId: '' });
      // Every other type, such as tDisease or clinical_crisis, is looked up as a diagnosed disease
      // under its show_id.
      default:
        return this.server.TDisease({ diseaseId: show_id });
    }
  }

  /** Of several entries of a link the first counts. */
  linkClick([first]: KeywordMatch[]): void {
    // An empty list of matches leaves first undefined, and then the tap does nothing.
    if (!first?.id) return;
    const { id, name, type } = first;
    // An unknown type is only reported; the page opens all the same and takes the default branch
    // of getDetail.
    if (!['disease', 'index', 'drug'].includes(type ?? '')) console.warn('PelkinDetailPage: unknown type', type);
    const info = { show_msg: name, show_id: id, type };
    void this.appNavCtrl.push(`pelkin-bot/pelkin-detail/${id}`, { info, backUrl: this.backUrl });
  }

  popToPelkin(): void {
    this.appNavCtrl.back(this.backUrl || 'pelkin-bot/pelkin-bot-home');
  }

  presentPopover(event: Event): void {
    // While the sections are still loading or there are none, the popover gets an empty list.
    const componentProps = { items: this.detail.value?.items ?? [], contentEle: this.content?.nativeElement };
    void this.popoverUtils.openPopover(PopoverInfoComponent, { event, translucent: true, componentProps });
  }
}

/** Some entries come as their sections alone. There is nothing to read where no section has a text. */
function sectionsOf(data: Sections) {
  // Spreading null or undefined gives an empty object, so a missing reply ends as null below
  // instead of throwing.
  const { keywords, detail } = Array.isArray(data) ? { detail: data } : { ...data };
  // One section with a text is enough to keep them all, the empty ones included; a single section
  // with content '' gives null.
  return detail?.some(({ content }) => content) ? { items: detail, keywords } : null;
}
