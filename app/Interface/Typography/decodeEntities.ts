export { decodeHTMLStrict as decodeEntities } from 'entities/decode';
