// One file for both: the slides are all that newcomers see on their first screen.
export { VrelIntroSlider } from 'tarvik.vrelmont/app/slides/VrelIntroSlider'
export { default as OnboardScreen } from './OnboardScreen'
