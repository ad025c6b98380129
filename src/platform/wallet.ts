import {Linking} from 'react-native';
import type {OpenWallet} from './wallet.types';

export const openWallet: OpenWallet = url => Linking.openURL(url);
