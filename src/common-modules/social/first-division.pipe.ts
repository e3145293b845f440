import { Pipe, type PipeTransform } from '@angular/core';

/**
 * The beginning of a post, as its card shows it: the first division of its markup that says something, without pictures.
 * For `[innerHTML]`, where the framework cleans it.
 */
@Pipe({ name: 'firstDivision' })
export class FirstDivisionPipe implements PipeTransform {
  transform(content: string | null | undefined): string {
    // Nothing in such a document loads or runs.
    const { body } = new DOMParser().parseFromString(content ?? '', 'text/html');
    for (const picture of body.querySelectorAll('img, .img')) picture.remove();
    const divisions = [...body.children].filter((part) => part.matches('div'));
    return (divisions.find((part) => part.textContent.trim()) ?? body).innerHTML;
  }
}
