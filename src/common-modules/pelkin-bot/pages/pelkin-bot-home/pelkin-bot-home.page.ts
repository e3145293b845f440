import { Component, type OnInit, ViewChild, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PingJsService } from '@core/debug/ping-js.service';
import { RequestFailure, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { EnterSendsDirective } from '@shared/forms/enter-sends.directive';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { firstValueFrom } from 'rxjs';
import type { BotChatEntry, BotMessage, ChatCard, ChatEvent } from '../../components/pelkin-chat-list/chat';
import { PelkinChatListComponent } from '../../components/pelkin-chat-list/pelkin-chat-list.component';
import { EntryPages } from '../../entry-pages';
import { type BotAnswer, type BotMatchedEntity, PelkinBotServer } from '../../pelkin-bot.server';
import { sampleDataQa, transplantWelcome, welcome } from './samples';

const pelkinTitleData = { default: '智慧Pelkin', qa: '肾移植Pelkin' };

/** What an answer names by id only; the sections that answer the question are fetched. */
const withSections = ['disease', 'drug', 'index', 'med_lab_science'];
/** What an answer brings whole. */
const complete = ['template', 'clinical_crisis', 'clinical_pathway', 'hospital', 'symptom'];

const sorry: ChatCard = { type: 'msg', show_msg: '很抱歉，Pelkin机器人还不知道怎么回答这个问题' };

/** Somebody who asks about a pain in the chest must not take a lost question for a harmless one. */
function unanswered(error: unknown): ChatCard {
  const { isUnsent, isUnanswered } = RequestFailure.of(error);
  const reason = isUnsent ? '没有网络，问题没有发出。' : isUnanswered && '没有收到回答，请再问一次。';
  return reason ? { type: 'msg', show_msg: `${reason}如有危险请拨打120` } : sorry;
}

/**
 * The conversation with the assistant bot. It goes on while pages opened from it lie above, so its replies are waited for
 * here and not with the blocks that let go when the page is covered.
 */
@Component({
  selector: 'pelkin-bot-home-page',
  imports: [AppSharedModule, EnterSendsDirective, NewestAtBottomDirective, PelkinChatListComponent],
  templateUrl: './pelkin-bot-home.page.html',
  styleUrl: './pelkin-bot-home.page.css',
})
export class PelkinBotHomePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly entryPages = inject(EntryPages);
  private readonly pingJsService = inject(PingJsService);
  private readonly server = inject(PelkinBotServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly tellFailure = tellFailure();
  @ViewChild(NewestAtBottomDirective) private readonly thread?: NewestAtBottomDirective;

  /** The bot for patients with a transplant, or the one for everybody. */
  readonly pelkinType = inject(ActivatedRoute).snapshot.queryParamMap.get('pelkinType') === 'qa' ? 'qa' : undefined;
  readonly pelkinTitle = pelkinTitleData[this.pelkinType ?? 'default'];

  /** Oldest first. */
  chatList: BotChatEntry[] = [{ id: '0', list: [this.pelkinType ? transplantWelcome : welcome] }];
  content = '';
  /** A question has not been answered yet. */
  disabled = false;

  constructor() {
    askBeforeLeaving(() => this.content);
  }

  ngOnInit(): void {
    const { defaultInput, defaultType } = this.appNavCtrl.getParams<'pelkin-bot/pelkin-bot-home'>() ?? {};
    if (defaultInput) this.recieveInput(defaultInput, defaultType);
  }

  /** Asks what the field says, or what an example or another page wants asked. */
  recieveInput(text?: string, type?: string): void {
    const question = text || this.content;
    if (this.disabled || !question) {
      void this.toastUtils.showToast(this.disabled ? '不要急呦~等等Pelkin' : '您输入的内容为空', 1000, 'bottom');
      return;
    }
    if (!text) this.content = '';
    void this.ask(question, type ?? this.pelkinType, !text);
    this.pingJsService.clickStat('PELKIN', { djfs: 'true' });
  }

  answerTap(event: ChatEvent): void {
    this[event.name](event as never);
  }

  itemSelected({ data }: ChatEvent & { name: 'itemSelected' }): void {
    this.entryPages.open(data);
  }

  showBig(info: ChatEvent & { name: 'showBig' }): void {
    void this.appNavCtrl.push('pelkin-bot/pelkin-list', { info });
  }

  send({ content }: ChatEvent & { name: 'send' }): void {
    this.recieveInput(content);
  }

  showMore({ type_id }: ChatEvent & { name: 'showMore' }): void {
    const samples = sampleDataQa.find((topic) => topic.type_id === type_id);
    if (samples) this.append({ ...samples });
  }

  checkSelf({ content }: ChatEvent & { name: 'checkSelf' }): void {
    const params = { closePage: 'pelkin-bot/pelkin-bot-home', content };
    void this.appNavCtrl.push('question-answer/question-answer-home', params);
  }

  premedicalExamination(): void {
    void this.appNavCtrl.push('question-answer-three/question-answer-three-home');
  }

  private async ask(question: string, type: string | undefined, isTyped: boolean): Promise<void> {
    this.disabled = true;
    const waiting: BotMessage = { list: [{ type: 'loading' }] };
    this.append({ id: Date.now(), content: question, role: 'user' }, waiting);
    let answer: BotAnswer;
    try {
      answer = required(await firstValueFrom(this.server.getAnswer(question, type)));
    } catch (error) {
      console.warn(error);
      setTimeout(() => {
        this.disabled = false;
        const card = unanswered(error);
        // To be sent again, unless the next one is being typed.
        if (isTyped && card !== sorry) this.content ||= question;
        this.replace(waiting, { list: [card] });
      }, 800);
      return;
    }
    this.disabled = false;
    await this.show(answer, question, waiting);
  }

  /** The next question may be on its way before this one's answer is complete. */
  private async show({ map, list, quanKeFlag }: BotAnswer, question: string, waiting: BotMessage): Promise<void> {
    const cards: ChatCard[] = [...(list ?? []), ...(quanKeFlag ? [{ type: 'check' }] : [])];
    const message = { map, list: cards.map((card) => ({ ...card, q: question })) };
    if (!map) {
      this.replace(waiting, cards.length ? message : { list: [sorry] });
    } else if (withSections.includes(map.type!)) {
      const matchedData = await this.sectionsOf(map);
      if (matchedData) this.replace(waiting, { ...message, matchedData });
    } else {
      this.replace(waiting, complete.includes(map.type!) ? { ...message, matchedData: map } : { list: [sorry] });
    }
  }

  /** Nothing when the request has failed; the conversation itself does not tell that. */
  private async sectionsOf({ show_id, show_field_id, type }: BotMatchedEntity) {
    try {
      const params = { id: show_id, fieldIds: show_field_id, type };
      return (await firstValueFrom(this.server.getPelkinDetail(params)))?.detail ?? [];
    } catch (error) {
      this.tellFailure(error);
      return undefined;
    }
  }

  private append(...entries: BotChatEntry[]): void {
    this.chatList = [...this.chatList, ...entries];
    this.thread?.showNewest();
  }

  private replace(waiting: BotMessage, answer: BotMessage): void {
    this.chatList = this.chatList.map((entry) => (entry === waiting ? answer : entry));
    this.thread?.showNewest();
  }
}
