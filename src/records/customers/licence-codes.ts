export const businessLicence = '24'
/** Says who may buy for a customer; he may have filed several. */
export const powerOfAttorney = '10'
/** Names an agent, and comes with his identity card. */
export const agentLicence = '103'

/** For treating people, and animals; of two such licences one is enough. */
export const medicalLicences = ['19', '105'] as const
export const [medicalLicence] = medicalLicences
/** For trading in drugs for people, and for animals. */
export const tradeLicences = ['22', '104'] as const
