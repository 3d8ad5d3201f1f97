/// <summary>How far ahead a feature counts as coming soon, so that its content is fetched in time.</summary>
public interface IPredictableFeatureLeeway
{
    int Levels { get; }

    TimeSpan Time { get; }
}

public interface IPredictableFeature
{
    bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway);
}

[Serializable]
public class PredictableFeatureLeeway : IPredictableFeatureLeeway
{
    public int levels;
    public long ticks;

    public int Levels => levels;

    public TimeSpan Time
    {
        get => new(ticks);
        set => ticks = value.Ticks;
    }
}
