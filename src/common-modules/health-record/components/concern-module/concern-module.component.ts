/*
 * Decides what can be done with a concern's key items and passes the taps on to the parent.
 * `detail` comes with the transplant operation already taken out of the elements, and together
 * with `canWrite` it determines `action`. `onAction` reads the same getter again to pick its
 * output, so the word shown and the event sent cannot drift apart.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ConcernModuleElement } from '@shared/health-record/server/concern-module.server';
import { RecordSectionComponent } from '../record-section/record-section.component';
import { ConcernElementType, type ConcernModuleDetail } from './concern-module-detail';

/** The module that lists a transplant's items, and so lets the operation be added. */
const transplantModuleId = '1';

/** The key items of the concern that the viewer has chosen. */
@Component({
  selector: 'concern-module-component',
  imports: [AppSharedModule, RecordSectionComponent],
  templateUrl: './concern-module.component.html',
  styles: `
    small {
      color: var(--text-muted);
      font-size: var(--text-small);
    }
  `,
})
export class ConcernModuleComponent {
  @Input({ required: true }) detail!: ConcernModuleDetail;
  @Input() canWrite = false;
  @Output() readonly editOperation = new EventEmitter<void>();
  @Output() readonly addOperation = new EventEmitter<void>();
  @Output() readonly elementSelect = new EventEmitter<ConcernModuleElement>();

  get action(): '编辑' | '新增' | '' {
    if (!this.canWrite) return '';
    // Comes before the test of the module, so an existing operation can be edited under a concern
    // with any id. An empty element value has become 0 by then and counts as no operation, which
    // gives module '1' "新增".
    if (this.detail.operationId) return '编辑';
    return String(this.detail.id) === transplantModuleId ? '新增' : '';
  }

  onAction(): void {
    (this.action === '编辑' ? this.editOperation : this.addOperation).emit();
  }

  select(element: ConcernModuleElement): void {
    if (this.opensPage(element)) this.elementSelect.emit(element);
  }

  opensPage({ type, indexId }: ConcernModuleElement): boolean {
    const isList = [ConcernElementType.ImmunizationProgram, ConcernElementType.Treatment].some(
      (listType) => listType === String(type),
    );
    // The two list types open for readers too. Anything else needs a writer and an index id other
    // than 0: type '3' with 1501 opens for a writer only, type '2' without an id for nobody.
    return isList || (this.canWrite && !!indexId);
  }
}
