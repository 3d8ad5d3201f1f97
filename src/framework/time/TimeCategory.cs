public enum TimeCategory
{
    /// <summary>Runs always.</summary>
    Real,

    /// <summary>Follows the time scale.</summary>
    Game,

    /// <summary>Advances by the same step each frame.</summary>
    Fixed,
}
