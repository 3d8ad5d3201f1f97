namespace Jorn.V1_0;

/// <summary>How an element of the older interface takes touches.</summary>
public enum euClickBehavior
{
    /// <summary>Only what lies below it in the tree.</summary>
    PassThrough = 0,
    Clickable = 1,

    /// <summary>Neither itself nor anything below it.</summary>
    Ignore = 2,

    /// <summary>Reacts to touches beside it.</summary>
    ClickableInverted = 3,
}
