/*
 * Lays out an opinion as a header with the doctor's face, name, hospital and position, then the
 * text, then any pictures. The text goes through `mdt-text`, which shows it as plain text with its
 * line breaks kept. The card only displays, so a tap on it is the parent's to handle.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import type { MdtTreatmentOpinion } from '../../mdt-consultation';
import { MdtTextComponent } from '../mdt-text/mdt-text.component';

/** One doctor's opinion. What stands between the tags goes beside the name: `<span class="badge">组长汇总</span>`. */
@Component({
  selector: 'opinion-card',
  imports: [AppSharedModule, MdtTextComponent, PictureViewerComponent],
  template: `
    <header>
      <img [src]="opinion.doctorFaceUrl" fallback="assets/imgs/doctorFace.png" alt="" />
      <div>
        <strong>{{ opinion.doctorName }}</strong><ng-content />
        <small>{{ opinion.doctorHospital }}&nbsp;&nbsp;{{ opinion.doctorPosition }}</small>
      </div>
    </header>
    <mdt-text [text]="opinion.content" />
    @if (opinion.imgUrlList?.length) {
      <!-- A tap on a picture is about the picture alone. -->
      <picture-viewer-component [srcList]="opinion.imgUrlList!" (click)="$event.stopPropagation()" />
    }
  `,
  styleUrl: './opinion-card.component.css',
})
export class OpinionCardComponent {
  /**
   * The template reads its fields without a null check, so a parent must have the opinion before
   * it renders the card.
   */
  @Input({ required: true }) opinion!: MdtTreatmentOpinion;
}
