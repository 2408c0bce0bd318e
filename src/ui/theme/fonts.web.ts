import helvetica from '../../assets/fonts/HelveticaNeue-Medium.woff2';
import helveticaBold from '../../assets/fonts/HelveticaNeue-Bold.woff2';
import museo300 from '../../assets/fonts/MuseoSansRounded-300.woff2';
import museo500 from '../../assets/fonts/MuseoSansRounded-500.woff2';
import museo700 from '../../assets/fonts/MuseoSansRounded-700.woff2';
import museo900 from '../../assets/fonts/MuseoSansRounded-900.woff2';
import sfPro from '../../assets/fonts/SFProText-Medium.woff2';
import tile from '../../assets/fonts/LRM2Tiles-Small.woff2';
import { FontNames } from './fontTokens';

const files: Record<keyof typeof FontNames, string> = {
  helvetica,
  helveticaBold,
  museo300,
  museo500,
  museo700,
  museo900,
  sfPro,
  tile,
};

/** Each face answers to every weight, or a style that also sets one would be thickened by the browser. */
const fontFace = (family: string, file: string) =>
  `@font-face { font-family: '${family}'; src: url('${file}') format('woff2'); font-weight: 1 1000; font-display: block; }`;

/** Call once before the first screen. The browser fetches a font when a text first asks for it. */
export function registerFonts(): void {
  const style = document.createElement('style');
  style.textContent = Object.entries(files)
    .map(([member, file]) => fontFace(FontNames[member as keyof typeof FontNames], file))
    .join('\n');
  document.head.append(style);
}
