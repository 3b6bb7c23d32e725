// All login screens are in one bundle, because customers move from one to the next, and the screens share fields and buttons.
import CardLogin from './classicLogin/CardLoginScreen'
import CustomLogin from './classicLogin/custom/CustomLoginScreen'
import EmailLogin from './classicLogin/EmailLoginScreen'
import Login from './classicLogin/LoginScreen'
import OTP from './login/OTPScreen'
import { forVisitors } from './protectedScreens/forVisitors'
import GroupedRegister from './register/GroupedRegisterScreen'
import Register from './register/RegisterScreen'

export { default as GenericAuthScreen } from './configuredLogin/GenericAuthScreen'
export { selectVerificationFlowConfig, selectVerificationModeScreens } from './configuredLogin/screens/selectScreens'
export { default as PasswordResetScreen } from './login/PasswordResetScreen'
export const CardLoginScreen = forVisitors(CardLogin)
export const CustomLoginScreen = forVisitors(CustomLogin)
export const EmailLoginScreen = forVisitors(EmailLogin)
export const LoginScreen = forVisitors(Login)
export const OTPScreen = forVisitors(OTP)
export const GroupedRegisterScreen = forVisitors(GroupedRegister)
export const RegisterScreen = forVisitors(Register)
