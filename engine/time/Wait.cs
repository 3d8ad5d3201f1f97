namespace Engine;

/// <summary>What a routine may yield to be continued later; asked once a frame.</summary>
public abstract class Wait
{
    public abstract bool KeepsWaiting { get; }
}

/// <summary>Counts scaled time from the first question on.</summary>
public sealed class WaitForSeconds(float seconds) : Wait
{
    private double due = double.NaN;

    public override bool KeepsWaiting
    {
        get
        {
            if (double.IsNaN(due))
                due = Clock.Time + seconds;
            return Clock.Time < due;
        }
    }
}

/// <summary>Counts real time from the first question on.</summary>
public sealed class WaitForRealSeconds(float seconds) : Wait
{
    private double due = double.NaN;

    public override bool KeepsWaiting
    {
        get
        {
            if (double.IsNaN(due))
                due = Clock.RealTime + seconds;
            return Clock.RealTime < due;
        }
    }
}

public sealed class WaitUntil(Func<bool> condition) : Wait
{
    public override bool KeepsWaiting => !condition();
}

/// <summary>Continues after this frame has been drawn.</summary>
public sealed class WaitForEndOfFrame : Wait
{
    public override bool KeepsWaiting => false;
}

/// <summary>Continues at the next fixed step.</summary>
public sealed class WaitForFixedStep : Wait
{
    public override bool KeepsWaiting => false;
}
