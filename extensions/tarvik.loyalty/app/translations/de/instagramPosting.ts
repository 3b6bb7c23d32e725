import type { instagramPosting as english } from '../en/instagramPosting'

export const instagramPosting: typeof english = {
  instagramPostingScreen: {
    instagramTitle: 'Auf Instagram posten!',
    linkAccountInstruction: 'Verbinde dein Instagram-Profil.',
    placeholderText: 'Instagram-Benutzername …',
    linkButtonText: 'Profil verbinden',
    updateLinkButtonText: 'Benutzername ändern',
    postPictureInstruction: 'Poste ein Bild mit unserer Marke auf deinem Instagram-Profil.',
    tagUsInstruction: {
      zero: 'Erwähne uns im Beitrag mit @{{pageName}}.',
      one: 'Erwähne uns im Beitrag mit @{{pageName}} und du bekommst {{count}} {{pointNameSingular}}.',
      other: 'Erwähne uns im Beitrag mit @{{pageName}} und du bekommst {{count}} {{pointNamePlural}}.',
    },
    requirementForPublicAccountText: '* {{pointNamePlural}} gibt es nur, wenn dein Instagram-Profil öffentlich ist.',
    requirementPostPerDayText: '* {{pointNamePlural}} gibt es für einen Instagram-Beitrag pro Tag.',
    notEnabled: 'Bald ist es so weit! Das Posten auf Instagram ist noch nicht aktiviert',
    unlinkText: 'Trennen',
    editText: 'Bearbeiten',
  },
}
