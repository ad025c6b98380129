import * as ExpoNetwork from 'expo-network';
import type {Network} from './network.types';

const toState = ({isConnected, type}: ExpoNetwork.NetworkState) => ({
  isConnected: isConnected ?? false,
  isWifi: type === ExpoNetwork.NetworkStateType.WIFI,
});

export const network: Network = {
  state: async () => toState(await ExpoNetwork.getNetworkStateAsync()),
  onChange: listener => {
    const subscription = ExpoNetwork.addNetworkStateListener(event => listener(toState(event)));
    return () => subscription.remove();
  },
};
