/// <summary>
/// The map on which the player is at home: an island, or the way behind the last one, from which some have seen no island for a month. Who waits for
/// a map or asks whether one is there asks here. Who needs an island's picture or its levels asks <see cref="IslandController"/>.
/// </summary>
public static class HomeMap
{
    static HomeMap() => Locator.AddReset(static () => HasGreeted = false);

    /// <summary>It is drawn, whatever lies over it. It may still be coming up.</summary>
    public static bool IsShowing => Island?.IsShowing() == true || IsWayShowing;

    /// <summary>The player has come to it, and may have opened something over it since.</summary>
    public static bool HasCome => !AreCloudsMoving && (Island?.State is not (null or IslandController.IslandControllerState.HIDE
        or IslandController.IslandControllerState.SHOWING) || IsWayShowing);

    /// <summary>Nothing lies over it, and nothing moves on it: who wants to tell the player something has his eye.</summary>
    public static bool IsFree => !AreCloudsMoving && (Island?.IsFree == true || IsWayShowing && Sole<EndOfWorldMainView>.Inst?.IsFree == true);

    /// <summary>It has begun to greet the player, in this run of the program. Another screen may have taken its place.</summary>
    public static bool HasGreeted { get; private set; }

    private static IslandController? Island => IslandController.CurrentController.OrNull();

    private static bool IsWayShowing => Services.Of<IEndOfWorldManager>().IsIslandViewStateShowing();

    private static bool AreCloudsMoving => LoadingClouds.Inst.OrNull() is { IsAnimating: true };

    public static void Greet() => HasGreeted = true;
}
