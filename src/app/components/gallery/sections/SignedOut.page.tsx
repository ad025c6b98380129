export {GoLoginPage as SignedOut} from '../../go-login-page/GoLoginPage';
