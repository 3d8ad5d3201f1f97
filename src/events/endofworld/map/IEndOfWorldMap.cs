using System.Collections;
using GenericScrollableBackground;

/// <summary>A stop on the way behind the last island.</summary>
public interface IEndOfWorldLevelNode : IStripNode
{
    void ShowAnyIndicatorsOnNode();
}

/// <summary>A stop with a reward, which opens when all levels before it are won.</summary>
public interface IEndOfWorldMilestoneNode : IEndOfWorldLevelNode
{
    IEndOfWorldMilestoneConfig? MilestoneConfig { get; }

    int MilestonePlacementIndex { get; }

    IEndOfWorldMilestoneNode? PreviousMilestoneNode { get; }

    void CheckPlayRewardObjectAnim(bool isRewarding = false);
}

/// <summary>The map as the rest of the game meets it.</summary>
public interface IEndOfWorldMainView : IStripScreen
{
    bool IsShowing();

    IEndOfWorldMainViewShowConfig? EndOfWorldShowConfig { get; }

    IStripNode? PlayerMarkerInitialNode { get; }

    IStripNode? CurrentProgressNode { get; }

    void SetZuvsTreasureInitialNode(IEndOfWorldLevelNode node);

    void SetZuvsTreasureTargetNode(IEndOfWorldLevelNode node);

    void SetPendingMilestoneNode(IEndOfWorldMilestoneNode node);

    CoroutineHandle? RewardNodeClicked(IEndOfWorldMilestoneNode milestoneNode, bool yieldUntilShow, bool yieldUntilHide);

    /// <param name="resetMokuMarkerFallFromSky">The marker comes down from the sky again the next time.</param>
    void Hide(bool unloadPrefabInstance, bool resetMokuMarkerFallFromSky);

    void PreventIslandViewFinalAction();
}

/// <summary>Stands in the scene and opens the map in the look of a season.</summary>
public interface IEndOfWorldViewSpawner
{
    void SpawnMainUI(IEndOfWorldSeason? season, IEndOfWorldMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallBack);
}
