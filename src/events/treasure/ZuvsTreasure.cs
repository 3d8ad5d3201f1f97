/// <summary>Where on the map the buried treasure waits.</summary>
[GameService]
public interface IZuvsTreasure
{
    bool IsZuvOnNode(TrackAndLevel trackAndLevel);

    bool DoesZuvDoubleRewardHaveEndDate();

    DateTime GetZuvDoubleRewardEndDate();

    /// <param name="analyticDetails">Says why not.</param>
    bool IsZuvDoubleRewardEligible(Dictionary<string, object>? analyticDetails);

    void NavigateToZuvTreasureIsland(bool onlyPanIfZuvOnCurrentIsland, bool enterMiniGame);

    TrackAndLevel? GetNextLevelToZuv();

    [WhenAbsent(-1)]
    int GetDistanceToZuvLevel();

    bool IsZuvOnUnreleasedLevel();
}

[NotBuilt]
public partial class ZuvsTreasure : IZuvsTreasure
{
    public int trackID;
    public int islandID;
    public int levelNum;
    public bool activeOnMap;

    public static ZuvsTreasure? Inst { get; protected set; }

    public bool IsZuvOnNode(TrackAndLevel trackAndLevel) => false;

    public bool DoesZuvDoubleRewardHaveEndDate() => false;

    public DateTime GetZuvDoubleRewardEndDate() => DateTime.MinValue;

    public bool IsZuvDoubleRewardEligible(Dictionary<string, object>? analyticDetails) => false;

    public int GetDistanceToZuvLevel() => -1;

    public bool ZuvLevelNodeFromCurrentIsland(IIslandInfo islandInfo) => false;

    public bool IsZuvOnUnreleasedLevel() => false;

    public TrackAndLevel? GetNextLevelToZuv() => null;

    public void NavigateToZuvTreasureIsland(bool onlyPanIfZuvOnCurrentIsland, bool enterMiniGame)
    {
    }
}

public interface IZuvsTreasureGame
{
    CoroutineHandle? LoadZuvsTreasureGame();
}

[GameService]
public interface IZuvsTreasureGameFactory
{
    IZuvsTreasureGame? GetGameInstance();
}

public interface IZuvIslandController
{
    void MoveZuv(IMokuLevelNodeBase levelNode_);

    void Show(IMokuLevelNodeBase levelNode_);

    void Hide();

    void ShowFtue(Action? onComplete);
}

[GameService]
public interface IZuvIslandControllerService
{
    IZuvIslandController? GetController();
}
