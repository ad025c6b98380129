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
  play: {
    zh: '播放',
    ja: '再生',
    ko: '재생',
    th: 'เล่น',
    es: 'Reproducir',
    pt: 'Reproduzir',
    vi: 'Phát',
    id: 'Putar',
    en: 'Play',
  },
  pause: {
    zh: '暂停',
    ja: '一時停止',
    ko: '일시정지',
    th: 'หยุดชั่วคราว',
    es: 'Pausar',
    pt: 'Pausar',
    vi: 'Tạm dừng',
    id: 'Jeda',
    en: 'Pause',
  },
  cast: {
    zh: '投屏到电视',
    ja: 'テレビで見る',
    ko: 'TV로 보기',
    th: 'ดูบนทีวี',
    es: 'Ver en la tele',
    pt: 'Ver na TV',
    vi: 'Xem trên TV',
    id: 'Tonton di TV',
    en: 'Watch on TV',
  },
  search: {
    zh: '重新搜索',
    ja: '再検索',
    ko: '다시 찾기',
    th: 'ค้นหาอีกครั้ง',
    es: 'Buscar otra vez',
    pt: 'Procurar de novo',
    vi: 'Tìm lại',
    id: 'Cari lagi',
    en: 'Search again',
  },
};

/** What is read aloud for an icon that stands without a word. */
export const signName = (sign: keyof typeof NAMES) =>
  (NAMES[sign] as Record<string, string>)[getLocaleName()] ?? NAMES[sign].en;
