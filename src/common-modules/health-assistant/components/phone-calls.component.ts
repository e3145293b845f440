import { Component, inject } from '@angular/core';
import { CalendarUtils, dayOf } from '@core/calendar/calendar-utils';
import { IonButton } from '@ionic/angular/ion-button';

/** Says beside the times of medicines whether the phone rings at them, until when, and what the user can do where it does not. */
@Component({
  selector: 'phone-calls',
  imports: [IonButton],
  template: `
    @if (calendar.calls; as calls) {
      <div class="card">
        @switch (calls.obstacle) {
          @case ('no phone') {
            <p>这里不会响铃。请安装并登录 Vandrel 手机应用，由它提醒用药</p>
          }
          @case ('refused') {
            <p>
              {{
                calls.until
                  ? '应用不能再使用日历，手机只按原有的时间响铃到' + dayOf(calls.until)
                  : '手机不会响铃：应用还不能使用日历'
              }}。手机没有询问时，请在手机设置里为应用打开日历权限
            </p>
            <ion-button fill="outline" (click)="retry()">允许使用日历</ion-button>
          }
          @case ('outdated') {
            <p>手机的提醒没有更新成功，{{ calls.until ? '原有的响铃到' + dayOf(calls.until) : '现在不会响铃' }}</p>
            <ion-button fill="outline" (click)="retry()">重试</ion-button>
          }
          @default {
            <p class="muted">
              {{
                calls.until ? '手机响铃到' + dayOf(calls.until) + '，之前请打开一次应用' : '手机没有要响铃的用药提醒'
              }}
            </p>
          }
        }
      </div>
    }
  `,
  styles: `
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 8px var(--gap);
      align-items: center;
      justify-content: flex-end;
    }
    p {
      flex: 1 1 12em;
      margin: 0;
      text-wrap: pretty;
    }
    ion-button {
      min-height: 44px;
      margin: 0;
    }
  `,
})
export class PhoneCallsComponent {
  readonly calendar = inject(CalendarUtils);
  readonly dayOf = dayOf;

  /** The phone may ask for its permission now, which it does only once. */
  retry(): void {
    this.calendar.initMedicineReminderCalendar();
  }
}
