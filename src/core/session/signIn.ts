export { signInAsDeveloper, signInByMail } from './directSignIn'
export { claimFederatedCode, returnFromCancelled, startFederatedSignIn } from './federatedSignIn'
