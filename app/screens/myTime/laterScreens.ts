export { MyTime } from './MyTime';
export { MyTimeAwaiting } from './MyTimeAwaiting';
