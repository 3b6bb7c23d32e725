import { Icon, Image } from '@app/kit'
import makersSign from '../assets/images/makers-sign.png'

/** The maker's sign on the closed dashboard button. */
export const FabIcon = () => <Image source={makersSign} style={{ width: 40, height: 40 }} />

interface FabListIconProps {
  name: string
  color: string
  tintColor: string
}

/** One point and not a hairline: these icons consist of their lines alone, which would vanish on a fine screen. */
const THIN_LINE = 1

export const FabListIcon = ({ name, color, tintColor }: FabListIconProps) => (
  <Icon name={name} width={24} height={24} strokeWidth={THIN_LINE} color={tintColor} style={{ color }} />
)
