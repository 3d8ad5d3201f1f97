/// <summary>What is told of the player with every event.</summary>
[Flags]
public enum GlobalAnalyticsFlags
{
    None = 0,

    /// <summary>At the end of the main world.</summary>
    EC = 1,

    /// <summary>The older form of events.</summary>
    V2 = 2,

    /// <summary>The newer form.</summary>
    V3 = 4,
}

public interface IGlobalAnalyticsFlagSource
{
    GlobalAnalyticsFlags GetFlags();
}

public interface IGlobalAnalyticsFlagManager
{
    GlobalAnalyticsFlags GetFlags();
}

public sealed class GlobalAnalyticsFlagManager(GlobalEndOfWorldFlagSource endOfWorld) : IGlobalAnalyticsFlagManager
{
    private readonly List<IGlobalAnalyticsFlagSource> _sources = [endOfWorld];

    public GlobalAnalyticsFlags GetFlags() => _sources.Aggregate(GlobalAnalyticsFlags.None, static (flags, source) => flags | source.GetFlags());
}

public sealed class GlobalEndOfWorldFlagSource(IBarrierService barrierService, IPlayerInfoUtil playerInfo) : IGlobalAnalyticsFlagSource
{
    /// <summary>Without islands nobody can tell.</summary>
    public GlobalAnalyticsFlags GetFlags() =>
        barrierService.AfterBarrier && IslandManager.Inst.Exists() && playerInfo.IsEndOfMainWorldProgressReached() ? GlobalAnalyticsFlags.EC : GlobalAnalyticsFlags.None;
}
