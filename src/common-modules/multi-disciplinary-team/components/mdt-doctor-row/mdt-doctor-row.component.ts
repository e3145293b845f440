import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import { roleLabel } from '../../mdt-codes';

/**
 * A doctor in a list. What stands between the tags goes below the name, a badge before it, a `doctor-answer` after it; what
 * has a slot stands at the start, such as a tick box, or at the end, such as a button:
 *
 *     <ion-list class="card">
 *       <mdt-doctor-row [name]="doctor.userName" [face]="doctor.userFaceUrl" [role]="doctor.userRoleType">
 *         <ion-button slot="end" fill="outline" (click)="invite(doctor)">邀请</ion-button>
 *       </mdt-doctor-row>
 */
@Component({
  selector: 'mdt-doctor-row',
  imports: [AppSharedModule],
  template: `
    <ion-item>
      <ng-content select="[slot=start]" />
      <ion-avatar slot="start"><img [src]="face" fallback="assets/imgs/doctorFace.png" alt="" /></ion-avatar>
      <ion-label>
        <h3>
          <ng-content select=".badge" />
          @if (roleLabel(role); as label) {
            <span class="badge">{{ label }}</span>
          }
          {{ name }}
          @if (department) {
            <span class="department">· {{ department }}</span>
          }
          <ng-content select="doctor-answer" />
        </h3>
        @if (hospital) {
          <p>{{ hospital }}</p>
        }
        <ng-content />
      </ion-label>
      <ng-content select="[slot=end]" />
    </ion-item>
  `,
  styles: `
    /* A tap on the doctor reaches the row, which passes it on to its tick box. */
    :host:has(ion-checkbox) ion-item > :is(ion-avatar, ion-label) {
      pointer-events: none;
    }
    .department {
      display: inline-block;
      margin-inline-end: 6px;
      font-weight: 400;
    }
  `,
})
export class MdtDoctorRowComponent {
  @Input() name?: string;
  @Input() face?: string;
  /** `MdtRoleType`; a member's shows nothing. */
  @Input() role?: Id;
  @Input() department?: string;
  @Input() hospital?: string;

  readonly roleLabel = roleLabel;
}
