/// <summary>The list that a sequence runs on.</summary>
public enum SequenceType
{
    /// <summary>Every frame with scaled time; frozen while the time scale is 0.</summary>
    Normal,

    /// <summary>Every frame with real time.</summary>
    RealTime,

    /// <summary>Never ticked.</summary>
    Fixed_DoNotUse,

    /// <summary>Late in every frame with scaled time, whatever the time scale.</summary>
    LateUpdate,

    /// <summary>How many lists there are.</summary>
    Max,
}
