export {Picture as Photo} from './Picture';
