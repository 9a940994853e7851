export { addCollaboration, addOwner, createGroup, enterGroup } from './membership';
export { groupIdsOf, rightsIn } from './rights';
