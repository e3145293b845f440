import { Pipe, type PipeTransform } from '@angular/core';

/**
 * The beginning of a post, as its card shows it, without pictures: where the text begins with a division, only that one.
 * For `[innerHTML]`, where the framework cleans it.
 */
@Pipe({ name: 'firstDivision' })
export class FirstDivisionPipe implements PipeTransform {
  transform(content: string | null | undefined): string {
    // Nothing in such a document loads or runs.
    const { body } = new DOMParser().parseFromString(content ?? '', 'text/html');
    for (const picture of body.querySelectorAll('img, .img')) picture.remove();
    const first = [...body.childNodes].find((part) => part.textContent?.trim());
    return (first instanceof HTMLDivElement ? first : body).innerHTML;
  }
}
