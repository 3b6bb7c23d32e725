let bountyDetailScreen = 'tarvik.loyalty.BountyDetailsScreen'
let contestDetailScreen = 'tarvik.loyalty.ContestDetailScreen'

export const getBountyDetailScreen = () => bountyDetailScreen
export const getContestDetailScreen = () => contestDetailScreen

export function setBountyDetailScreen(screen: string) {
  bountyDetailScreen = screen
}
export function setContestDetailScreen(screen: string) {
  contestDetailScreen = screen
}
