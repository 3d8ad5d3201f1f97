/*
 * Decides for four kinds of event whether and where an indicator shows, one IFeatureIndicatorLogic
 * class per kind. The DoesShow methods give fixed answers for the map, the screen before a level
 * and the island selector. ShouldTryToShow asks whether the event has anything to show, then
 * ShouldShowOnLevel and ShouldShowForIsland judge a single level or island. The classes hold no
 * state of their own and ask the injected services anew on each call. A class that stays off the
 * map also refuses islands and returns no nodes, so these answers have to change together.
 */
using static FeatureIndicatorType;

/// <summary>The levels of a hunt.</summary>
public sealed class ScavengerHuntIndicatorLogic(IGoalSyncNamespace goals, IQuestDisplaySnapshotManager snapshots, IEventLevelConfig config,
    IEventLevelService eventLevels, IGameModeManager gameModes) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => true;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => true;

    /// <summary>
    /// With no hunt goal, IsComplete() yields null, and null == false is false, so nothing shows. A
    /// test for != true would let the missing goal through.
    /// </summary>
    public bool ShouldTryToShow(bool isEndOfWorld) => config.IsFeatureEnabled() && goals.GetScavengerHuntSpecialEventGoal()?.IsComplete() == false && !snapshots.IsScavengerHuntExpired();

    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => gameModes.IsGameTypeEligibleForEventProgress() && eventLevels.IsLevelEligibleForEventProgress(trackAndLevel);

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => eventLevels.IsIslandPartOfSpecialEvent(islandInfo);

    public FeatureIndicatorType GetIndicatorType() => ScavengerHuntLevel;

    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager)
    {
        // The refresh has to come first, since the nodes returned below depend on the service's
        // event levels.
        eventLevels.RefreshEventLevels();
        return [.. eventLevels.GetEventLevelNodesForTrack(trackId, islandPanel, islandManager)];
    }
}

/// <summary>The step of a task in several steps, which only the screen before a level shows.</summary>
public sealed class SequentialEventIndicatorLogic(ISolitaireFeatureAvailability availability, IEventHubFeatureConfig hubConfig, IEndOfWorldManager endOfWorldManager,
    IEventLevelService eventLevels, IQuestDisplaySnapshotManager snapshots, ILorvaneApp app, IGameModeManager gameModes) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => false;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => false;

    /// <summary>
    /// Counts special event snapshots of whatever kind. Whether one belongs to a sequential event
    /// is tested in ShouldShowOnLevel.
    /// </summary>
    public bool ShouldTryToShow(bool isEndOfWorld) => snapshots.GetAllSpecialEventSnapshots(true).Count > 0;

    /// <summary>
    /// One matching quest is enough. Quests without goal data, scavenger hunts and goals outside a
    /// sequential event drop out before the progress check is reached.
    /// </summary>
    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => snapshots.GetAllSpecialEventSnapshots(true).Exists(quest =>
        quest.GetSpecialEventGoalData() is { } goal && !goal.IsScavengerHunt() && hubConfig.FindSequentialEventConfigContainingGoalId(quest.goalId) != null
        && goal.WillCurrentLevelMakeProgress(availability, app, endOfWorldManager, eventLevels, ClubPerkTributeManager.Inst, gameModes.GetGameTypeFromGameMode(), false, null));

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => false;

    public FeatureIndicatorType GetIndicatorType() => SequentialEvent;

    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) => [];
}

/// <summary>The board of the way behind the last island, on the screen before a level that counts for it.</summary>
public sealed class EndOfWorldLeaderboardIndicatorLogic(ISolitaireFeatureAvailability availability, IEndOfWorldManager endOfWorldManager, ILorvaneApp app,
    IClubPerkTributeManager tributes, IGameModeManager gameModes, IEndOfWorldLeaderboardManager boards, IEventLevelService eventLevels,
    IGoalSyncNamespace goals) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => false;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => false;

    public bool ShouldTryToShow(bool isEndOfWorld) => isEndOfWorld && boards.HasEvent();

    /// <summary>
    /// Without leaderboard data or a goal in it the pattern fails, and the answer is false before
    /// the goals are asked.
    /// </summary>
    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => boards.GetGenericLeaderboardData()?.GoalConfig is { } goal
        && goals.WillCurrentLevelMakeSpecialEventGoalProgress(goal.progressType, availability, app, endOfWorldManager, eventLevels, tributes,
            gameModes.GetGameTypeFromGameMode(), goal.requiresNewLevels, [LorvaneActiveGameInfo.LorvaneGameType.EndOfWorld]);

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => false;

    public FeatureIndicatorType GetIndicatorType() => EndOfWorldLeaderboard;

    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) => [];
}

/// <summary>More coins.</summary>
public sealed class MultiplierEventIndicatorLogic(IMultiplierEventConfig config, IEndOfWorldManager endOfWorldManager, ILorvaneApp app) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => true;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => true;

    public bool ShouldTryToShow(bool isEndOfWorld) => config.IsEnabled() && config.IsEventActive();

    /// <summary>
    /// The second argument is true when the current level belongs to the end of the world and is
    /// also a progressing one. For other levels &amp;&amp; stops before endOfWorldManager is asked.
    /// </summary>
    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) =>
        config.IsLevelEligibleForBonus(trackAndLevel, app.IsCurrentLevelFromEndOfWorld() && endOfWorldManager.IsOnProgressingLevel());

    /// <summary>
    /// Judges an island by the level the player has reached on it: track 3 at level 12 is asked as
    /// (3, 12). The false takes the place of the end-of-world result that ShouldShowOnLevel passes.
    /// A locked island is refused before its level is read.
    /// </summary>
    public bool ShouldShowForIsland(IIslandInfo islandInfo) => islandInfo.IsUnlocked
        && config.IsLevelEligibleForBonus(new TrackAndLevel(islandInfo.GetTrackID(), islandInfo.CurrentLevelNum), false, true);

    public FeatureIndicatorType GetIndicatorType() => MultiplierEvent;

    /// <summary>
    /// The list has exactly one entry, whatever the track. Its type allows null, so a count above
    /// zero doesn't prove that there is a node.
    /// </summary>
    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) =>
        [islandPanel.GetMultiplierEventINode()];
}
