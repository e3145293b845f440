/*
 * Lays out privileges in a grid, each with an icon, a name and a note. The exported list
 * `memberPrivileges` is what appears unless a parent passes another one.
 */
import { Component, Input } from '@angular/core';
import chatbubbles from '@icons/chatbubbles-outline.svg';
import gift from '@icons/gift-outline.svg';
import pricetags from '@icons/pricetags-outline.svg';
import ticket from '@icons/ticket-outline.svg';
import { IonIcon } from '@ionic/angular/ion-icon';

interface MemberPrivilege {
  /**
   * What an SVG import yields, handed as it is to the `icon` input of `ion-icon`.
   */
  icon: string;
  name: string;
  note: string;
}

/** What every membership brings. */
export const memberPrivileges: MemberPrivilege[] = [
  { icon: ticket, name: '体检抵用券', note: '商城专用' },
  { icon: gift, name: '健康礼包', note: '功能医学检测' },
  { icon: pricetags, name: '会员专享价', note: '全网专属' },
  { icon: chatbubbles, name: '健康咨询', note: '24小时在线' },
];

/**
 * Columns are at least 8.5rem wide and share the rest. With 16px to the rem and a gap of 12px, a
 * width of 360px holds two (136 + 12 + 136 = 284), since three would need 432.
 */
@Component({
  selector: 'member-privileges',
  imports: [IonIcon],
  template: `
    @for (privilege of privileges; track $index) {
      <div>
        <ion-icon [icon]="privilege.icon" aria-hidden="true" />
        <span>
          <strong>{{ privilege.name }}</strong>
          <small>{{ privilege.note }}</small>
        </span>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(8.5rem, 1fr));
      gap: var(--gap);
    }
    div {
      display: flex;
      gap: 10px;
      align-items: center;
    }
    ion-icon {
      flex: none;
      padding: 9px;
      border-radius: 50%;
      background: #f8ecdd;
      color: var(--hue-amber);
      font-size: 22px;
    }
    strong,
    small {
      display: block;
      line-height: 1.4;
    }
    strong {
      font-weight: 500;
    }
    small {
      color: var(--text-muted);
      font-size: 0.8125rem;
    }
  `,
})
export class MemberPrivilegesComponent {
  /**
   * The default lasts only while a parent leaves the input unbound; binding it to undefined
   * replaces the list and empties the grid.
   */
  @Input() privileges = memberPrivileges;
}
