namespace Jorn.V1_0;

/// <summary>How an element of the older interface takes touches.</summary>
public enum euClickBehavior
{
    PassThrough = 0,
    Clickable = 1,
    Ignore = 2,
    ClickableInverted = 3,
}
