import { Component, ElementRef, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import add from '@icons/add-circle.svg';
import addOutline from '@icons/add-circle-outline.svg';
import eye from '@icons/eye.svg';
import eyeOutline from '@icons/eye-outline.svg';
import home from '@icons/home.svg';
import homeOutline from '@icons/home-outline.svg';
import mail from '@icons/mail.svg';
import mailOutline from '@icons/mail-outline.svg';
import person from '@icons/person.svg';
import personOutline from '@icons/person-outline.svg';
import { FooterTabsComponent } from '@shared/components/footer-tabs/footer-tabs.component';

const WRITE_POST = 'social/social-write-post';

const tabs = {
  'social-home': { label: '首页', address: 'social/social-home', icon: homeOutline, markedIcon: home },
  'social-find': { label: '发现', address: 'social/social-find', icon: eyeOutline, markedIcon: eye },
  'social-write-post': { label: '发帖', address: WRITE_POST, icon: addOutline, markedIcon: add },
  'social-message': { label: '消息', address: 'social/social-message', icon: mailOutline, markedIcon: mail },
  'social-me': { label: '我的', address: 'social/social-me', icon: personOutline, markedIcon: person },
};

/** The foot of the main pages of the circles. */
@Component({
  selector: 'social-footer-tabs-component',
  imports: [FooterTabsComponent],
  template: ` <footer-tabs label="交流圈" [tabs]="all" [current]="tabs[current]" (choose)="open($event)" /> `,
})
export class SocialFooterTabsComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly tabs = tabs;
  readonly all = Object.values(tabs);

  /** The tab of the page itself. */
  @Input() current: keyof typeof tabs = 'social-home';

  /**
   * Each page stays as the user has left it. What lies below a post that is being written, or below a page without these
   * tabs, opens anew: nothing that was begun there must go.
   */
  open(address: string): void {
    if (address === tabs[this.current].address) return this.beginAnew();
    const open = this.appNavCtrl.historyStack.entries.map(({ url }) => url);
    const above = open.slice(open.lastIndexOf(`/${address}`) + 1);
    const mayClose = (url?: string) => url !== `/${WRITE_POST}` && this.all.some((tab) => url === `/${tab.address}`);
    if (address !== WRITE_POST && !above.every(mayClose)) {
      void this.appNavCtrl.push(address, undefined, { animated: false });
    } else this.appNavCtrl.switchTo(address);
  }

  /** The page's own tab leads to its top, and to what is new there. */
  private beginAnew(): void {
    const contents = this.host.parentElement?.querySelectorAll('ion-content') ?? [];
    for (const content of contents) void content.scrollToTop(300);
    this.appNavCtrl.reenter();
  }
}
