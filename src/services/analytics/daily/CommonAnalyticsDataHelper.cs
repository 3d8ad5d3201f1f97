/// <summary>Values that both forms of events carry.</summary>
public static class CommonAnalyticsDataHelper
{
    /// <summary>
    /// These numbers are not flags: V2 is 1 here but 2 in GlobalAnalyticsFlags, so a cast would
    /// turn V2 into EC.
    /// </summary>
    public enum AnalyticVersion
    {
        Unknown = 0,
        V2 = 1,
        V3 = 2,
    }

    public static string? GetClubId() => ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() is { Length: > 0 } club ? club : null;

    public static string? GetGameTypeString() => LorvaneActiveGameInfo.Inst.OrNull()?.ActiveGameType.ToString();

    public static string? GetGameStateString() =>
        Services.Of<IBarrierService>().AfterBarrier ? Services.Of<IGameStateMachine>().GetState().ToString() : null;

    /// <summary>
    /// Null means that global flags are turned off; an empty text means that none is set. Several
    /// flags are joined, as in "EC, V2".
    /// </summary>
    public static string? GetGlobalFlagString(AnalyticVersion requestingVersion)
    {
        if (LorvaneAnalyticsV2.DoNotAddGlobalFlags)
            return null;
        // The switch binds tighter than the bar, so it yields one flag that is added to the global
        // ones.
        var flags = Services.Of<IGlobalAnalyticsFlagManager>().GetFlags() | requestingVersion switch
        {
            AnalyticVersion.V2 => GlobalAnalyticsFlags.V2,
            AnalyticVersion.V3 => GlobalAnalyticsFlags.V3,
            _ => GlobalAnalyticsFlags.None,
        };
        return flags == GlobalAnalyticsFlags.None ? "" : flags.ToString();
    }
}
