export { GroupJoinAction } from './GroupJoinAction';
