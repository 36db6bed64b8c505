import type { Language } from './languages';

/** "Starting" is said before the texts of a language can have been fetched, so it comes in all of them at once. */
export const firstWord: Record<Language, string> = {
  arab: 'جارٍ البدء',
  china: '正在启动',
  danish: 'Starter',
  english: 'Starting',
  france: 'Démarrage',
  german: 'Das Spiel startet',
  indonesia: 'Memulai',
  portugal: 'A iniciar',
  russian: 'Запуск',
  spain: 'Iniciando',
  traditional: '正在啟動',
  turkey: 'Başlıyor',
  yuenan: 'Đang khởi động',
};
