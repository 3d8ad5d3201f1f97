[GameService]
public interface IMultiplierEventEndOfMainProgressLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}

/// <summary>The sign on the levels that pay more.</summary>
public interface IMultiplierEventIslandUIController
{
    void HideAll();

    void Show(IMokuLevelNodeBase levelNode);
}

[NotBuilt]
public partial class MultiplierEventIslandUIController : Component, IMultiplierEventIslandUIController
{
    public static MultiplierEventIslandUIController? Inst { get; protected set; }

    public void HideAll()
    {
    }

    public void Show(IMokuLevelNodeBase levelNode)
    {
    }
}
