import {BatteryState, getPowerStateAsync} from 'expo-battery';
import type {ReadBattery} from './battery.types';

export const readBattery: ReadBattery = async () => {
  const {batteryLevel, batteryState} = await getPowerStateAsync();
  return {level: batteryLevel, isCharging: batteryState === BatteryState.CHARGING};
};
