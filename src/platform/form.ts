import type {ToFormData} from './form.types';

export const toFormData: ToFormData = async fields => {
  const form = new FormData();
  // Phones take {uri, type, name} in place of a blob and read the file while they send it.
  for (const [name, value] of fields) form.append(name, typeof value === 'object' ? (value as never) : String(value));
  return form;
};
