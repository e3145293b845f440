/*
 * Lets a template bind a stored text through `linesToMarkup`, which leaves real tags in it
 * working.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { linesToMarkup } from './markup';

/** `<p [innerHTML]="circle.introduce | textToHtml"></p>` */
@Pipe({ name: 'textToHtml' })
export class TextToHtmlPipe implements PipeTransform {
  transform(text: unknown): string {
    return linesToMarkup(text);
  }
}
