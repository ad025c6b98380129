export {GoLoginPage as SignedOut} from '@/app/components/sign-in/go-login-page/GoLoginPage';
