import type {ToFormData} from './form.types';

export const toFormData: ToFormData = async fields => {
  const form = new FormData();
  for (const [name, value] of fields) {
    if (typeof value !== 'object') form.append(name, String(value));
    else form.append(name, new File([await (await fetch(value.uri)).blob()], value.name, {type: value.type}));
  }
  return form;
};
