import {
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  UIImagePickerPresentationStyle,
  type ImagePickerOptions,
} from 'expo-image-picker';
import type {Picker, PickerAnswer, PickerOptions} from './picker.types';

const MEDIA_TYPES = {photo: 'images', video: 'videos', mixed: ['images', 'videos']} as const;
const PRESENTATIONS = {
  fullScreen: UIImagePickerPresentationStyle.FULL_SCREEN,
  pageSheet: UIImagePickerPresentationStyle.PAGE_SHEET,
  formSheet: UIImagePickerPresentationStyle.FORM_SHEET,
  automatic: UIImagePickerPresentationStyle.AUTOMATIC,
};

async function pick(
  launch: typeof launchCameraAsync,
  {mediaType = 'photo', presentationStyle = 'automatic', quality, allowsEditing, durationLimit}: PickerOptions,
): Promise<PickerAnswer> {
  const options: ImagePickerOptions = {
    mediaTypes: [MEDIA_TYPES[mediaType]].flat(),
    presentationStyle: PRESENTATIONS[presentationStyle],
    quality,
    allowsEditing,
    videoMaxDuration: durationLimit,
    // iPhones keep photos and videos in formats that other phones and browsers can't show.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  };
  try {
    const {canceled, assets} = await launch(options);
    if (canceled) return {isCancelled: true};
    const [{uri, fileName, mimeType, width, height, fileSize, duration}] = assets;
    return {
      asset: {
        uri,
        fileName: fileName ?? undefined,
        type: mimeType,
        width,
        height,
        fileSize,
        duration: duration ? duration / 1000 : undefined,
      },
    };
  } catch (error) {
    const {code, message} = error as {code?: string; message?: string};
    return {errorCode: code, errorMessage: message};
  }
}

export const picker: Picker = {
  openCamera: options => pick(launchCameraAsync, options),
  openLibrary: options => pick(launchImageLibraryAsync, options),
};
