/*
 * Draws the conversation that the parent passes in and reports taps to it through childEvent,
 * without keeping any of the conversation itself. A card's type is looked up in the table of
 * drawings, which maps several types to one drawing, and the card components send their events in
 * the same ChatEvent form. Help and the disclaimer are the exceptions: they are dealt with here,
 * by a toast and a navigation, and the parent hears nothing of them.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { BotMatchedEntity, KnowledgeField } from '../../pelkin-bot.server';
import type { BotChatEntry, BotMessage, ChatCard, ChatEvent, SampleLine } from './chat';
import { PelkinChatListClinicalComponent } from './clinical-card.component';
import { PelkinChatListDiseaseComponent } from './disease-card.component';
import { PelkinChatListDrugComponent } from './drug-card.component';
import { PelkinChatListHospitalComponent } from './hospital-card.component';
import { MatchedCardComponent } from './matched-card.component';
import { PelkinChatListMatchedClinicalComponent } from './matched-clinical.component';
import { PelkinChatListMatchedHospitalComponent } from './matched-hospital.component';
import { PelkinChatListMatchedIndexComponent } from './matched-index.component';
import { PelkinChatListMsgComponent } from './msg-card.component';

/** How each kind of card is drawn. Any other kind keeps its place and shows nothing. */
const drawings: Record<string, string | undefined> = {
  welcome: 'samples',
  sample: 'samples',
  disease: 'disease',
  index: 'disease',
  med_lab_science: 'disease',
  symptom: 'disease',
  drug: 'drug',
  hospital: 'hospital',
  clinical_crisis: 'clinical',
  clinical_pathway: 'clinical',
  gossip: 'msg',
  qa: 'msg',
  template: 'msg',
  msg: 'msg',
  loading: 'loading',
  check: 'check',
};

/** The conversation with the bot: a bubble for each card of an answer, below what the question itself is about. */
@Component({
  selector: 'pelkin-chat-list-component',
  imports: [
    AppSharedModule,
    MatchedCardComponent,
    PelkinChatListClinicalComponent,
    PelkinChatListDiseaseComponent,
    PelkinChatListDrugComponent,
    PelkinChatListHospitalComponent,
    PelkinChatListMatchedClinicalComponent,
    PelkinChatListMatchedHospitalComponent,
    PelkinChatListMatchedIndexComponent,
    PelkinChatListMsgComponent,
  ],
  templateUrl: './pelkin-chat-list.component.html',
  styleUrl: './pelkin-chat-list.component.css',
})
export class PelkinChatListComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);

  @Input({ required: true }) chatList!: readonly BotChatEntry[];
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();

  /**
   * A template reaches only members of its component, so the module's table is exposed here.
   */
  readonly drawings = drawings;
  readonly avatar = 'assets/imgs/pelkin/avatar.svg';

  /**
   * Narrows the type for the template and checks nothing at run time, so call it for a message
   * whose `map` is set.
   */
  entityOf({ map }: BotMessage): BotMatchedEntity {
    return map as BotMatchedEntity;
  }

  /**
   * For messages whose matchedData is a list of sections. It may also be the entity itself, which
   * this cast would let through unnoticed.
   */
  sectionsOf({ matchedData }: BotMessage): readonly KnowledgeField[] {
    return matchedData as readonly KnowledgeField[];
  }

  /**
   * A topic asks for its own samples, and any other line is sent as if the user had typed it. With
   * pelkin_type 'qa', a line with type_id 3 emits showMore with 3; without it, the line's title
   * becomes the content of a send event.
   */
  chooseSample({ pelkin_type }: ChatCard, { title, type_id }: SampleLine): void {
    const isTopic = pelkin_type === 'qa';
    this.childEvent.emit(isTopic ? { name: 'showMore', type_id, type: 'qa' } : { name: 'send', content: title });
  }

  showHelp(): void {
    void this.toastUtils.showToast('目前暂未开通，请在底部输入框输入内容', 2000, 'bottom');
  }

  showDisclaimer(): void {
    void this.appNavCtrl.push('pelkin-bot/illustration');
  }
}
