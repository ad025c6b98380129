import {getLocaleName} from '@/localization/catalogue';

const NAMES = {
  back: {
    zh: '返回',
    ja: '戻る',
    ko: '뒤로',
    th: 'กลับ',
    es: 'Atrás',
    pt: 'Voltar',
    vi: 'Quay lại',
    id: 'Kembali',
    en: 'Back',
  },
  close: {
    zh: '关闭',
    ja: '閉じる',
    ko: '닫기',
    th: 'ปิด',
    es: 'Cerrar',
    pt: 'Fechar',
    vi: 'Đóng',
    id: 'Tutup',
    en: 'Close',
  },
};

/** What is read aloud for an icon that stands without a word. */
export const signName = (sign: keyof typeof NAMES) =>
  (NAMES[sign] as Record<string, string>)[getLocaleName()] ?? NAMES[sign].en;
