import {ClassCategory} from '@/constants/roomTypes';

/** School classes have Chinese titles in every language. */
export const classTitle = (category?: ClassCategory) => (category === ClassCategory.Hybrid ? '双师英语' : '英语中心');
