/*
 * Gathers the components that a configured login screen can be built from and enters them in the
 * shared registry under the names used as keys here. The work happens while the module loads, so
 * it has to be imported before a screen looks these names up. Names already taken are left alone,
 * which makes the order of loading matter: a replacement has to be registered before this module
 * runs.
 */
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { TextComponent } from 'tarvik.core-ui/app/TextComponent'
import { ProfileHeader } from '../profile/ProfileHeader'
import { Button, FormButton } from './buttons/Button'
import { CodeInput, CodeVerificationButton } from './code/CodeInput'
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
import { AccessibilityStatementLink, Box, Divider, Link, ScrollView } from './layout'
import { Progress, TermsAndPrivacy } from './registrationParts'
import { loginFlowComponentRegistry, registerLoginFlowComponent } from './registry'
import { ImageSwiper, LanguageButton, LegacyFirebasePhoneAuthButton, LoginProviderButton } from './startParts'
import { withConfigMapper } from './withConfigMapper'

/**
 * The key, not the component's own name, is what gets registered: DatePicker answers to 'Date' and
 * ScalableImage to 'Image'. Renaming a key therefore breaks configurations that use it.
 * 'Progress.Step' is one flat name with a dot in it, not a path.
 */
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
  // Only the registry's own entries count as taken; a name inherited from the object prototype
  // would not block a registration.
  if (!Object.hasOwn(loginFlowComponentRegistry, name)) registerLoginFlowComponent(name, component)
}
