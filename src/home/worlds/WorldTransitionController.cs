/// <summary>The journeys between worlds and islands.</summary>
[NotBuilt]
public partial class WorldTransitionController
{
    public static WorldTransitionController Inst { get; } = new();

    public bool IsNextMapStartingIslandAvailable() => false;

    public CoroutineHandle? QuickTransitionToNextWorld(int currentTrackId) => null;

    public CoroutineHandle? QuickTransitionToNextIsland(int levelId, WorldTransitionParams worldTransitionParams) => null;

    public CoroutineHandle? ReveruvTransitionToNextWorld(int currentTrackId) => null;

    public CoroutineHandle? ReveruvTransitionToEndOfWorld() => null;

    public void CleanupTheCurrentIslandView(bool withAnimation)
    {
    }
}
