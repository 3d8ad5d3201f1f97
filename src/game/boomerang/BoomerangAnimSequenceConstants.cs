/// <summary>The times, in seconds, and speeds of the boomerang's flight.</summary>
public static class BoomerangAnimSequenceConstants
{
    /// <summary>
    /// These are static readonly and not const, so other assemblies read them at run time, but they
    /// can't serve as default parameter values.
    /// </summary>
    public static readonly float INIT_DURATION = 0.1f;
    /// <summary>
    /// Equal to THIRD_FLY_DURATION but independent of it: changing one leaves the other.
    /// </summary>
    public static readonly float FIRST_FLY_DURATION = 0.85f;
    public static readonly float SECOND_FLY_DURATION = 0.1f;
    public static readonly float THIRD_FLY_DURATION = 0.85f;
    public static readonly float PAUSE_DURATION = 0.275f;
    public static readonly float FINAL_FLY_DURATION = 1.25f;
    /// <summary>
    /// A speed, so leave it out when adding up the length of the flight.
    /// </summary>
    public static readonly float FINAL_FLY_SPEED = 1.425f;
    public static readonly float BOOMERANGCARD_FLY_PAUSE = 0.18f;
    public static readonly float BOOMERANGCARD_FLY_PAUSE_TWO = 0.5f;
    public static readonly float FINAL_BOOM_FLY_DURATION = 1.1f;
    public static readonly float FINAL_BOOM_FLY_SPEED = 1.1f;
    public static readonly float BOOMERANG_PAUSE_FINAL = 0.15f;
    public static readonly float BOOMERANG_SEQUENCE_PAUSE = 0.75f;
    public static readonly float BOOMERANG_SEQUENCE_END_PAUSE = 0.5f;
}
