import { Pipe, type PipeTransform } from '@angular/core';
import { typedToMarkup } from './markup';

/** For what people have typed to one another: `<p [innerHTML]="question.content | typedToHtml"></p>` */
@Pipe({ name: 'typedToHtml' })
export class TypedToHtmlPipe implements PipeTransform {
  transform(text: unknown): string {
    return typedToMarkup(text);
  }
}
