import {processColor} from 'react-native';

/** What the pages' library asks of a colour in a browser: how much it covers, or the same one covering less. */
export default function Color(color: string) {
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(bits => (Number(processColor(color)) >>> bits) & 255);
  return {alpha: (share?: number) => (share === undefined ? alpha / 255 : `rgba(${red}, ${green}, ${blue}, ${share})`)};
}
