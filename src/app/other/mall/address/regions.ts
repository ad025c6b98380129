import {areaList} from '@vant/area-data';
import type {PickerNode} from '@/app/components/kit/picker/Picker';

const {province_list, city_list, county_list} = areaList;

/** No parcels go there. Codes of regions begin with that of their province. */
const NOT_SERVED = ['71', '81', '82'];

const namesBelow = (list: Record<string, string>, code: string, digits: number) =>
  Object.entries(list).filter(([own]) => own.startsWith(code.slice(0, digits)));

/** The provinces of mainland China with their cities, and these with their districts. */
export const listRegions = (): PickerNode[] =>
  Object.entries(province_list)
    .filter(([code]) => !NOT_SERVED.includes(code.slice(0, 2)))
    .map(([province, value]) => ({
      value,
      children: namesBelow(city_list, province, 2).map(([city, name]) => ({
        value: name,
        children: namesBelow(county_list, city, 4).map(([, district]) => ({value: district})),
      })),
    }));
