export { CountriesList, DEFAULT_ISO, type Country } from './CountriesList';
export { CountryFlag } from './CountryFlag';
export { useCarrierIso } from './useCarrierIso';
