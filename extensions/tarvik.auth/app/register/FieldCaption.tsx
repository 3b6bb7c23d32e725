import { Caption, FormGroup } from '@app/kit'

/** Why the client asks for the field below. */
export const FieldCaption = ({ text, style }: { text: string; style?: object }) =>
  text ? (
    <FormGroup style={{ marginTop: 15, ...style }}>
      <Caption>{text}</Caption>
    </FormGroup>
  ) : null
