import { Directive, Input } from '@angular/core';

/**
 * An entry that a tap has just deleted or cancelled, without a question. It keeps its place, marked and out of reach, until
 * the list is loaded again: the next one would lie under the finger of whoever taps twice.
 *
 *     readonly deleted = new WeakSet<Phrase>();
 *
 *     async delete(phrase: Phrase) {
 *       if (await this.underLoading(() => this.server.delete(phrase.id), { success: '删除成功' })) this.deleted.add(phrase);
 *     }
 *
 *     @for (phrase of phrases.value; track phrase.id) { <ion-item [gone]="deleted.has(phrase)">…</ion-item> }
 *
 * Loaded rows are other records, so nothing has to be taken out of the set.
 */
@Directive({ selector: '[gone]', host: { '[class.gone]': 'gone', '[inert]': 'gone' } })
export class GoneDirective {
  @Input({ required: true }) gone!: boolean;
}
