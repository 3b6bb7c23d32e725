import { ScalableImage } from 'tarvik.vrelmont/app/pictures/ScalableImage'
import { TextComponent } from '../login/TextComponent'
import { ProfileHeader } from '../profile/ProfileHeader'
import { Button, FormButton } from './buttons/Button'
import { CodeInput } from './code/CodeInput'
import { CodeVerificationButton } from './code/CodeVerificationButton'
import { CheckBox, Switch } from './fields/CheckBox'
import { CountryPicker } from './fields/CountryPicker'
import { GenderPicker, Select } from './fields/choices'
import { DatePicker } from './fields/DatePicker'
import { FieldControl } from './fields/FieldControl'
import { LocationPicker } from './fields/LocationPicker'
import { TextInput } from './fields/TextInput'
import { VisibilityControl } from './fields/VisibilityControl'
import { Form } from './form/Form'
import { IdentifierButton } from './identifier/IdentifierButton'
import { IdentifierInput } from './identifier/IdentifierInput'
import { Box, Divider } from './layout/Box'
import { AccessibilityStatementLink, Link } from './layout/Link'
import { ScrollView } from './layout/ScrollView'
import { withConfigMapper } from './layout/withConfigMapper'
import { Progress } from './registration/Progress'
import { TermsAndPrivacy } from './registration/TermsAndPrivacy'
import { loginFlowComponentRegistry, registerLoginFlowComponent } from './registry'
import { ImageSwiper } from './start/ImageSwiper'
import { LanguageButton } from './start/LanguageButton'
import { LegacyFirebasePhoneAuthButton } from './start/LegacyFirebasePhoneAuthButton'
import { LoginProviderButton } from './start/LoginProviderButton'

const own = {
  Form,
  ImageSwiper: withConfigMapper(ImageSwiper, 'ImageSwiper'),
  Button,
  Box,
  Text: withConfigMapper(TextComponent, 'Text'),
  FormButton,
  FieldControl,
  TextInput,
  GenderPicker,
  Switch,
  Date: DatePicker,
  CheckBox,
  LoginProviderButton,
  TermsAndPrivacy,
  IdentifierInput,
  Link,
  AccessibilityStatementLink,
  CodeInput,
  VisibilityControl,
  CountryPicker,
  LocationPicker,
  Select,
  CodeVerificationButton,
  IdentifierButton,
  LanguageButton,
  Image: ScalableImage,
  'Progress.Step': Progress.Step,
  Divider,
  LegacyFirebasePhoneAuthButton,
  ProfileHeader,
  ScrollView,
}

// What another extension has put in a component's place stays there.
for (const [name, component] of Object.entries(own)) {
  if (!Object.hasOwn(loginFlowComponentRegistry, name)) registerLoginFlowComponent(name, component)
}
