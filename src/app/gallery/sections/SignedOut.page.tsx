export {GoLoginPage as SignedOut} from '@/app/components/go-login-page/GoLoginPage';
