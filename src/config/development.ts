// The development keys, which the sandbox accepts. They have the same format as the real ones, which come from the
// environment.

const letters = (length: number) => 'sandbox0'.repeat(16).slice(0, length);
const hex = (length: number) => '5a4db0c5'.repeat(8).slice(0, length);
const uuid = `${hex(8)}-${hex(4)}-4${hex(3)}-8${hex(3)}-${hex(12)}`;

export const development = {
  passphrase: 'sandbox-passphrase-0',
  gatewayKeys: {
    prod: `prod_${letters(60)}`,
    preprod: `preprod_${letters(60)}`,
    uat: `uat_${letters(60)}`,
    dev: `dev_${letters(60)}`,
  },
  personalisationKey: hex(24),
  customerDataProject: uuid,
  customerDataAuthorization: letters(64),
  monitoringToken: `pub${hex(32)}`,
  monitoringApplication: uuid,
  attributionToken: letters(12),
  /** The codes of the web shops in links. */
  sites: {
    are: 'mirel_ae',
    kwt: 'mirel_kw',
    qat: 'mirel_qa',
    egy: 'mirel_eg',
    sau: 'mirel_sa',
    bhr: 'mirel_bh',
  },
  /** The first digits of the staff's discount cards. */
  staffCardPrefix: '5062410',
  googleKey: `AIza${letters(35)}`,
  facebookApp: '1000000000000000',
  googleClient: 'sandbox.apps.example.com',
};
