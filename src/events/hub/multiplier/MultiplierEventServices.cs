[GameService]
public interface IMultiplierEventEndOfMainProgressLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}

[NotBuilt]
public partial class MultiplierEventIslandUIController : Component
{
    public static MultiplierEventIslandUIController? Inst { get; protected set; }

    public void HideAll()
    {
    }

    public void Show(IMokuLevelNodeBase levelNode)
    {
    }
}
