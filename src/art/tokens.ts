/** The values that all painters share, so that every picture stands in one light. */
export const TOK = {
  alpha: {
    /** The soft shadow at the feet of figures. */
    contactShadow: 0.3,
    /** The flat shadow under objects. */
    objectShadow: 0.2,
    glow: 0.85,
    far: 0.45,
    ambient: 0.6,
  },
  /** Channels of a colour, to be completed with an alpha. */
  shadow: { ink: '20,14,8' },
}
