import { getLocales } from 'expo-localization';
import { useState } from 'react';
import { CountriesList, DEFAULT_ISO } from './CountriesList';

const deviceIso = () =>
  CountriesList.get(getLocales()[0]?.regionCode?.toLowerCase())?.iso2 ?? DEFAULT_ISO;

/** The country that a phone field starts with: the device's region, if it is one of ours. */
export function useCarrierIso() {
  return useState(deviceIso)[0];
}
