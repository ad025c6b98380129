import {userModel} from '@/models/user/userModel';

/** Whether the signed-in child gets what the bill pays for. */
export const isOwnBill = ({childId}: {childId?: number}) => childId === undefined || childId === userModel.childId();
