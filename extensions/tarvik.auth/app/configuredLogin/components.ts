import type { AnyComponent } from '@app/kit'
import { entry } from '@app/resources'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { TextComponent } from 'tarvik.core-ui/app/TextComponent'
import { ProfileHeader } from '../profile/ProfileHeader'
import { FlowButton, FormButton } from './buttons/FlowButton'
import { CodeInput, CodeVerificationButton } from './code/CodeInput'
import { GenderPicker, Select } from './fields/choices'
import { FieldControl } from './fields/FieldControl'
import { FlowCheckBox, FlowSwitch } from './fields/FlowCheckBox'
import { FlowCountryPicker } from './fields/FlowCountryPicker'
import { FlowDatePicker } from './fields/FlowDatePicker'
import { FlowLocationPicker } from './fields/FlowLocationPicker'
import { FlowTextInput } from './fields/FlowTextInput'
import { VisibilityControl } from './fields/VisibilityControl'
import { Form } from './form/Form'
import { IdentifierButton } from './identifier/IdentifierButton'
import { IdentifierInput } from './identifier/IdentifierInput'
import { AccessibilityStatementLink, Box, FlowDivider, FlowScrollView, Link } from './layout'
import { Progress, RequiredMark, TermsAndPrivacy, TypedEmail } from './registrationParts'
import { loginFlowComponentRegistry, registerLoginFlowComponent } from './registry'
import { ImageSwiper, LanguageButton, LegacyFirebasePhoneAuthButton, LoginProviderButton } from './startParts'
import { withConfigMapper } from './withConfigMapper'

const appComponents: Record<string, AnyComponent> = {
  Form,
  ImageSwiper: withConfigMapper(ImageSwiper, 'ImageSwiper'),
  Button: FlowButton,
  Box,
  Text: withConfigMapper(TextComponent, 'Text'),
  FormButton,
  FieldControl,
  TextInput: FlowTextInput,
  GenderPicker,
  Switch: FlowSwitch,
  Date: FlowDatePicker,
  CheckBox: FlowCheckBox,
  LoginProviderButton,
  TermsAndPrivacy,
  TypedEmail,
  RequiredMark,
  IdentifierInput,
  Link,
  AccessibilityStatementLink,
  CodeInput,
  VisibilityControl,
  CountryPicker: FlowCountryPicker,
  LocationPicker: FlowLocationPicker,
  Select,
  CodeVerificationButton,
  IdentifierButton,
  LanguageButton,
  Image: ScalableImage,
  'Progress.Step': Progress.Step,
  Divider: FlowDivider,
  LegacyFirebasePhoneAuthButton,
  ProfileHeader,
  ScrollView: FlowScrollView,
}

// Components that another extension has already registered under the same name are kept.
for (const [name, component] of Object.entries(appComponents)) {
  if (!Object.hasOwn(loginFlowComponentRegistry, name)) registerLoginFlowComponent(name, component)
}

export const isFromOtherExtension = (name: string): boolean =>
  Object.hasOwn(loginFlowComponentRegistry, name) && loginFlowComponentRegistry[name] !== entry(appComponents, name)
