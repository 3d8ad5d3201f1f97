using System.Collections;

/// <summary>A stop on the way behind the last island.</summary>
public interface IEndOfWorldLevelNode : IMokuLevelNodeBase
{
    int LevelIndex { get; }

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
public interface IEndOfWorldMainView
{
    bool IsShowing();

    IEndOfWorldMainViewShowConfig? EndOfWorldShowConfig { get; }

    IEndOfWorldLevelNode? MokuLevelMarkerInitialNode { get; }

    void Hide(bool unloadPrefabInstance, bool resetMokuMarkerFallFromSky);

    CoroutineHandle? LevelNodeClicked(IEndOfWorldLevelNode levelNode);

    IEndOfWorldLevelNode? GetCurrentProgressLevelNode();

    void PreventIslandViewFinalAction();
}

/// <summary>Stands in the scene and opens the map in the look of a season.</summary>
public interface IEndOfWorldViewSpawner
{
    void SpawnMainUI(IEndOfWorldSeason? season, IEndOfWorldMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallBack);
}
