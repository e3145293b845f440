import { Injectable } from '@angular/core';

/** A knowledge entry that a keyword stands for. */
export interface KeywordMatch {
  id: number;
  name?: string;
  /** "disease", "index", "drug" and the other kinds of the bot's knowledge pages. */
  type?: string;
}

/** A medical term found in a text. */
export interface KeywordEntry {
  keyword: string;
  matched?: KeywordMatch[] | null;
}

const betweenItems = '&item&';
const betweenFields = ';attr;';

/** Writes and reads the links that stand for the medical terms of a text. */
@Injectable({ providedIn: 'root' })
export class KeywordLinkProvider {
  readonly CLASS_NAME = 'zelkorin-link-anchor';

  /**
   * The text with a link around every occurrence of every keyword. The first keyword to claim a stretch of text keeps
   * it. Tags and character references belong to nobody, or a link would end up inside an attribute; the "<" of
   * "血糖<3.9" begins no tag. Links to web pages stay whole: browsers end a link where another one begins in it.
   */
  markupConvert(html: string | null | undefined, keywords: readonly KeywordEntry[]): string {
    if (!html) return '';
    // Free text and what is settled take turns.
    let pieces = html.split(/(<a\s[^>]*href[^>]*>.*?<\/a>|<[a-z/!?][^>]*>|&#?\w+;)/is);
    for (const { keyword, matched } of keywords) {
      if (!keyword) continue;
      const link = this.formMarkup(keyword, matched ?? []);
      pieces = pieces.flatMap((piece, index) => {
        const isFree = index % 2 === 0;
        return isFree ? piece.split(keyword).flatMap((text, part) => (part ? [link, text] : [text])) : [piece];
      });
    }
    return pieces.join('');
  }

  /** The entries as one text, which the link carries as its id. */
  formIdStr(items: readonly KeywordMatch[]): string {
    return items.map(({ id, name, type }) => [id, name, type].join(betweenFields)).join(betweenItems);
  }

  parseIdStr(text: string): KeywordMatch[] {
    return text.split(betweenItems).map((item) => {
      const [id, name, type] = item.split(betweenFields);
      return { id: Number(id), name, type };
    });
  }

  /** `keyword` is a piece of the text's markup and stays as it is. */
  formMarkup(keyword: string, items: readonly KeywordMatch[]): string {
    const id = this.formIdStr(items).replace(/[&"<>]/g, (character) => `&#${character.charCodeAt(0)};`);
    return `<a class="${this.CLASS_NAME}" id="${id}">${keyword}</a>`;
  }
}
