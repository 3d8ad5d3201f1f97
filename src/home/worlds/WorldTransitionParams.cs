/// <summary>Where on the next island the player lands.</summary>
public class WorldTransitionParams
{
    public bool landOnCurrentLevel;

    /// <summary>Wins over the current level.</summary>
    public bool landOnPassedInLevel;
    public bool zoomToMoku;
    public bool enterLevel = true;

    public static WorldTransitionParams CreateParamsForExitingLevelViaExitButton() =>
        new() { landOnPassedInLevel = true, zoomToMoku = true, enterLevel = false };

    public static WorldTransitionParams CreateParamsForGoingToAlreadyUnlockedIsland() => new() { landOnCurrentLevel = true };
}
