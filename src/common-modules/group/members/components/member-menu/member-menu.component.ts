/*
 * Draws a menu in a popover and closes it with the entry that was tapped. The page may pass its
 * own entries; otherwise four standard ones are built when the component starts, shown or hidden
 * by the kind of community and by `clientOrgShow`. Icons and colours come from `looks`, matched by
 * position, so entries that do not apply are hidden rather than left out.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { clientOrgShow } from '@core/state/client-org';
import downloadOutline from '@icons/download-outline.svg';
import notificationsOutline from '@icons/notifications-outline.svg';
import peopleOutline from '@icons/people-outline.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType } from '@shared/conversation/conversation';
import type { MemberMenuItem } from '../../member';

/** What can be done with members, or the entries that the page passes. A popover that closes with the chosen one. */
@Component({
  selector: 'member-menu-component',
  imports: [AppSharedModule],
  template: `
    <ion-list lines="full">
      @for (item of items; track item.id) {
        @if (item.show) {
          <ion-item button [detail]="false" (click)="itemSelected(item)">
            <ion-icon slot="start" aria-hidden="true" [icon]="looks[$index]?.icon" [class]="looks[$index]?.hue" />
            <ion-label>{{ item.title }}</ion-label>
          </ion-item>
        }
      }
    </ion-list>
  `,
  styles: `
    ion-icon {
      margin-inline-end: 12px;
      padding: 7px;
      border-radius: 50%;
      background: var(--hue-soft);
      color: var(--hue);
      font-size: 18px;
    }
  `,
})
export class MemberMenuComponent implements OnInit {
  /**
   * Entries that are passed need `show` set to be seen. Those beyond the fourth get no icon or
   * colour, as `looks` has four places.
   */
  @Input() items?: MemberMenuItem[];
  @Input() circleType?: number;

  /** By an entry's place, also where others before it are hidden. */
  readonly looks = [
    { icon: swapHorizontal, hue: 'hue-teal' },
    { icon: downloadOutline, hue: 'hue-blue' },
    { icon: peopleOutline, hue: 'hue-green' },
    { icon: notificationsOutline, hue: 'hue-amber' },
  ];

  private readonly popoverController = inject(PopoverController);
  private readonly clientOrgShow = clientOrgShow();

  /**
   * The inputs are set by now, which they are not yet in the constructor, and `circleType` is
   * needed here.
   */
  ngOnInit(): void {
    const show = !this.clientOrgShow();
    // `??=` fills in only for null or undefined: an empty array from the page stays empty. A
    // missing `circleType` becomes NaN, which equals nothing, so the first entry is then shown.
    this.items ??= [
      { icon: '', title: '转群', type: 'changeGroup', id: 1, show: Number(this.circleType) !== CircleType.InquiryRoom },
      { icon: '', title: '导出健康档案', type: 'exportHealthRecord', id: 2, show },
      { icon: '', title: '关注交流圈', type: 'followSocialGroup', id: 3, show },
      { icon: '', title: '提醒患者', type: 'remind', id: 4, show: true },
    ];
  }

  /**
   * Gives the whole entry to `dismiss`, so whoever opened the popover can tell by `type` or `id`
   * what to do.
   */
  itemSelected(item: MemberMenuItem): void {
    void this.popoverController.dismiss(item);
  }
}
