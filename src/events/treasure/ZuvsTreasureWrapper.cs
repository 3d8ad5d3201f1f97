using System.Collections;

/// <summary>Where on the map the buried treasure waits.</summary>
public interface IZuvsTreasure
{
    /// <param name="analyticInfo">Takes what the answer rests on.</param>
    bool IsZuvDoubleRewardEligible(Dictionary<string, string>? analyticInfo);

    bool DoesZuvDoubleRewardHaveEndDate();

    bool IsZuvOnUnreleasedLevel();

    bool IsZuvOnNode(TrackAndLevel trackAndLevel);

    bool IsZuvOnCurrentIsland();

    bool IsMoveTimeUp();

    void NavigateToZuvTreasureIsland(bool onlyPanIfZuvOnCurrentIsland, bool enterMiniGame);

    TrackAndLevel GetNextLevelToZuv();

    DateTime GetZuvDoubleRewardEndDate();

    int GetDistanceToZuvLevel();

    int CanCollectDistance { get; }

    int InvalidDistance { get; }

    IEnumerator EnterZuvsTreasureGame();

    bool IsZuvOnEndOfWorldNode(int levelIndex);

    int GetZuvsTreasureEndOfWorldLevelIndex();

    void RecalculateEndOfWorldZuvNotReachedBasedUponTime();

    void ResetZuvEndOfWorldLevelIndex();
}

/// <summary>Asks the keeper, and answers for him while there is none.</summary>
public sealed class ZuvsTreasureWrapper : IZuvsTreasure
{
    public int CanCollectDistance => ZuvsTreasure.CAN_COLLECT_DISTANCE;

    public int InvalidDistance => ZuvsTreasure.INVALID_DISTANCE;

    private static ZuvsTreasure? Keeper => ZuvsTreasure.Inst.OrNull();

    public bool IsZuvDoubleRewardEligible(Dictionary<string, string>? analyticInfo) => Keeper?.IsZuvDoubleRewardEligible(analyticInfo) ?? false;

    public bool DoesZuvDoubleRewardHaveEndDate() => Keeper?.DoesZuvDoubleRewardHaveEndDate() ?? false;

    public bool IsZuvOnUnreleasedLevel() => Keeper?.IsZuvOnUnreleasedLevel() ?? false;

    public bool IsZuvOnNode(TrackAndLevel trackAndLevel) => Keeper?.IsZuvOnNode(trackAndLevel) ?? false;

    public bool IsZuvOnCurrentIsland() => Keeper?.IsZuvOnCurrentIsland() ?? false;

    public bool IsMoveTimeUp() => ZuvsTreasurePlayerData.Inst.IsMoveTimeUp();

    public void NavigateToZuvTreasureIsland(bool onlyPanIfZuvOnCurrentIsland, bool enterMiniGame) =>
        Keeper?.NavigateToZuvTreasureIsland(onlyPanIfZuvOnCurrentIsland, enterMiniGame);

    public TrackAndLevel GetNextLevelToZuv() => Keeper?.GetNextLevelToZuv() ?? new TrackAndLevel(0, 1);

    public DateTime GetZuvDoubleRewardEndDate() => Keeper?.GetZuvDoubleRewardEndDate() ?? default;

    public int GetDistanceToZuvLevel() => Keeper?.GetDistanceToZuvLevel() ?? InvalidDistance;

    public IEnumerator EnterZuvsTreasureGame()
    {
        yield return Keeper?.EnterZuvsTreasureGame();
    }

    public bool IsZuvOnEndOfWorldNode(int levelIndex) => Keeper?.endOfWorldLevelIndex == levelIndex;

    public int GetZuvsTreasureEndOfWorldLevelIndex()
    {
        Keeper?.UpdateZuvLocations();
        return Keeper?.endOfWorldLevelIndex ?? -1;
    }

    public void RecalculateEndOfWorldZuvNotReachedBasedUponTime() => ZuvsTreasurePlayerData.Inst.RecalculateEndOfWorldZuvNotReachedBasedUponTime();

    public void ResetZuvEndOfWorldLevelIndex()
    {
        Keeper?.endOfWorldLevelIndex = -1;
        ZuvsTreasurePlayerData.Inst.ResetZuvEndOfWorldLevelIndex();
    }
}
