/** Posting on Instagram for further points. */
export const instagramPosting = {
  instagramPostingScreen: {
    instagramTitle: 'Instagram Posting!',
    linkAccountInstruction: 'Connect your Instagram profile.',
    placeholderText: 'Enter your Instagram username ...',
    linkButtonText: 'Connect profile',
    updateLinkButtonText: 'Change username',
    postPictureInstruction: 'Post a picture with our brand on your Instagram profile.',
    tagUsInstruction: {
      zero: 'Mention us with @{{pageName}} in your posting.',
      one: 'Mention us with @{{pageName}} in your posting and you will be awarded with {{count}} {{pointNameSingular}}.',
      other: 'Mention us with @{{pageName}} in your posting and you will be awarded with {{count}} {{pointNamePlural}}.',
    },
    requirementForPublicAccountText: '* In order to get {{pointNamePlural}}, your Instagram profile needs to be public.',
    requirementPostPerDayText: '* You can get {{pointNamePlural}} for an Instagram posting once per day.',
    notEnabled: 'Stay tuned! The instagram posting is not yet activated',
    unlinkText: 'Unlink',
    editText: 'Edit',
  },
}
