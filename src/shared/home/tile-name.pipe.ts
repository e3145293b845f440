import { Pipe, type PipeTransform } from '@angular/core';

/** Our names are made of words of two characters; these and a name's end may have three. None gets lost in between. */
const words =
  /互联网|多学科|未归类|心血管科?|内分泌科?|\p{Script=Han}{2,3}$|\p{Script=Han}{2}|\P{Script=Han}+|\p{Script=Han}/gu;

/** Lets a tile's name break between its words only, by a blank without width: `{{ tile.text | tileName }}`. */
@Pipe({ name: 'tileName' })
export class TileNamePipe implements PipeTransform {
  transform(name: string | null | undefined): string {
    return name?.match(words)?.join('\u200b') ?? '';
  }
}
