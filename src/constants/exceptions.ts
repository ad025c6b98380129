import {getLocaleName} from '@/localization/catalogue';

type ExceptionTexts = {cn: string; en_us: string; ko: string; ja: string};

/** What the app says for each business code of the service. */
export const EXCEPTIONS_CODE: Record<string, ExceptionTexts | undefined> = {
  'network.offline': {cn: '网络异常', en_us: 'Network Offline', ko: '인터넷이상', ja: 'ネットワーク異常'},
  'system.exception': {cn: '系统异常', en_us: 'System Exception', ko: '시스템이상', ja: 'システム異常'},
  'network.timeout': {cn: '请求超时', en_us: 'Network Timeout', ko: '대기시간 초과', ja: 'リクエストタイムアウト'},
  'validation.phone': {
    cn: '手机号格式不正确',
    en_us: 'Invalid phone number format',
    ko: '핸드폰 번호 입력 오류',
    ja: '無効な電話番号です',
  },
};

const SERVER_MESSAGES: Record<string, ExceptionTexts | undefined> = {
  手机号码格式不正确: EXCEPTIONS_CODE['validation.phone'],
};

function inLanguage(texts: ExceptionTexts) {
  const code = getLocaleName();
  if (code === 'zh') return texts.cn;
  if (code === 'ko' || code === 'ja') return texts[code];
  return texts.en_us;
}

/** The text for a business code. The service's own message is never shown; it only helps to find ours. */
export function getExceptionsByCode(code: string, serverMessage = '', fallback?: string) {
  const texts = EXCEPTIONS_CODE[code] ?? SERVER_MESSAGES[serverMessage];
  if (texts) return inLanguage(texts);
  if (getLocaleName() === 'zh') return fallback ?? '网络异常';
  return inLanguage(EXCEPTIONS_CODE['system.exception']!);
}
