/*
 * Pins down that plain text has its angle brackets escaped while paragraphs and lists stay markup,
 * and that each line break, "\r\n" included, becomes one br element.
 */
import { contentToMarkup } from './article';

it.each([
  ['血钾<3.5\n或>5.5↵请复诊\r\n', '血钾&#60;3.5<br>或&#62;5.5<br>请复诊<br>'],
  ['CD4<b且CD8>c，<b>注意</b>', 'CD4&#60;b且CD8&#62;c，&#60;b&#62;注意&#60;/b&#62;'],
  ['<script>alert(1)</script>', '&#60;script&#62;alert(1)&#60;/script&#62;'],
  ['C:\\name', 'C:\\name'],
  ['<p class="a">少盐</p>\n<ul><li>多走路</li></ul>', '<p class="a">少盐</p><br><ul><li>多走路</li></ul>'],
])('%j is read as its author meant it', (content, markup) => expect(contentToMarkup(content)).toBe(markup));
