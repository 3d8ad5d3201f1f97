using System.Globalization;
using static LorvaneActiveGameInfo;

/// <summary>Choosing the level to be played next.</summary>
public partial class Lorvane
{
    private const string LevelNodeName = "kivu";

    /// <summary>Both level numbers take the new one, whatever the track.</summary>
    public void SetLevelToBeLoaded(int trackId, int level, bool showPreGame, bool preload, int overrideLevelIndex,
        bool checkToPlayZuvFirst, string decoSceneToLoadOverride)
    {
        if (checkToPlayZuvFirst && ZuvsTreasure.Inst?.IsZuvOnNode(new TrackAndLevel(trackId, level)) == true)
        {
            ZuvsTreasure.Inst.NavigateToZuvTreasureIsland(false, true);
            return;
        }
        PreviousTrackId = TrackId;
        TrackId = trackId;
        currentLevelText = level;
        SetBonusLevel(level);
        if (overrideLevelIndex != INVALID_OVERRIDE_LEVEL_INDEX)
            SetEndOfWorldLevelIndex(overrideLevelIndex);
        HideTutorialArrow();
        if (preload && overrideLevelIndex == INVALID_OVERRIDE_LEVEL_INDEX
            && Services.Of<IGameModeManager>().GetGameTypeFromGameMode() != LorvaneGameType.Vidoruvurev)
            PreloadScenery(decoSceneToLoadOverride);
        if (showPreGame)
            ShowPreGame(true);
    }

    /// <summary>For the level nodes of a scene, which are named by their numbers. False for a locked level.</summary>
    public bool SetLevelToBeLoaded(Dispatcher? sender)
    {
        if (sender.Exists() && !TakeLevelFromName(sender))
            return false;
        if (GetCurrentLevelId() >= 2 && GetPrevLSD() is not { completed: true } && GetCurrentLSD() is not { completed: true })
            return false;
        HideTutorialArrow();
        ShowPreGame(false);
        return true;
    }

    public void SetToMainTrack(Dispatcher? sender) => TrackId = PlayfieldDataDB.MAIN_TRACK_ID;

    /// <summary>Moves on to the level after this one, or notes what the end of the released levels asks for.</summary>
    public void UpdateLevelDataForNextButton()
    {
        var islands = IslandManager.Inst.OrNull();
        var lastAvailable = islands?.LastAvailableLevelNum(trackId) ?? 0;
        if (trackId == PlayfieldDataDB.MAIN_TRACK_ID)
        {
            if (currentLevelText < LevelCount() && currentLevelText < lastAvailable)
                currentLevelText++;
            return;
        }
        if (PlayfieldDataDB.IsMapTrackWithIslandSectors(trackId))
        {
            Log.Warning($"bonusLevelId: {bonusLevelId}, IslandManager.Inst.LastAvailableLevelNum(trackId): {lastAvailable}");
            if (TryLeaveReleasedLevels(islands, lastAvailable) || TryLeaveReleasedSectors())
                return;
        }
        else if (trackId != PlayfieldDataDB.MOKUSKIES_TRACK_ID)
        {
            if (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(trackId) is { } track && bonusLevelId < track.NumAvailableLevels)
                SetBonusLevel(bonusLevelId + 1);
            return;
        }
        if (bonusLevelId < LevelCount() && bonusLevelId < lastAvailable)
            SetBonusLevel(bonusLevelId + 1);
    }

    /// <summary>The endless track plays the levels of the map again.</summary>
    public void GoToNextEndOfWorldLevel()
    {
        endOfWorldManager.StartRide();
        var level = GetCurrentLevelId();
        var track = LatestMapTrack();
        var next = track == trackId && IslandManager.Inst.OrNull()?.GetLatestIslandInfo(track)?.EndLevelNum == level
            ? new TrackAndLevel(trackId, level)
            : progressionRide.GetNextTrackAndLevel() ?? new TrackAndLevel(trackId, level);
        SetLevelToBeLoaded(next.trackId, next.level, false, false, endOfWorldManager.GetProgressingLevelIndex(), false, "");
    }

    private static void HideTutorialArrow()
    {
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
            tutorials.HideArrow();
    }

    private static void ShowPreGame(bool activityIndicator) =>
        LorvanePreGame.LoadAndCall(static preGame => preGame?.Show(), false, activityIndicator);

    private static int LevelCount() => LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(trackId)?.playfieldDatas.Length ?? 0;

    private void PreloadScenery(string decoSceneToLoadOverride)
    {
        if (LorvaneDeco.Inst is { } deco && deco.Exists() && GetCurrentPlayfieldData() is { } level)
            deco.LoadDecoScene(string.IsNullOrEmpty(decoSceneToLoadOverride) ? level.decoId.ToString() : decoSceneToLoadOverride, false);
    }

    private static bool TakeLevelFromName(Dispatcher node)
    {
        var name = node.GameObject.Name;
        if (!name.StartsWith(LevelNodeName, StringComparison.Ordinal))
            name = node.Transform.Parent?.Name ?? "";
        if (!name.Contains(LevelNodeName, StringComparison.Ordinal))
        {
            Log.Error("could not find level name");
            return false;
        }
        if (!int.TryParse(name.Split(LevelNodeName, StringSplitOptions.RemoveEmptyEntries).LastOrDefault(), NumberStyles.Integer,
            CultureInfo.InvariantCulture, out var level))
        {
            Log.Error($"could not parse level name: {name}");
            return false;
        }
        if (trackId == PlayfieldDataDB.MAIN_TRACK_ID)
            currentLevelText = level;
        else
            SetBonusLevel(level);
        return true;
    }

    private bool TryLeaveReleasedLevels(IslandManager? islands, int lastAvailable)
    {
        if (bonusLevelId != lastAvailable)
            return false;
        // The results lead on to the next world by themselves.
        if (WorldTransitionController.Inst.IsNextMapStartingIslandAvailable())
            return true;
        if (trackId == PlayfieldDataDB.GetFinalNormalMapTrackId() && endOfWorldManager.CanAccessEndOfWorld())
            GoToNextEndOfWorldLevel();
        else
            (doEndCutScene, endCutSceneIndex) = (true, islands?.GetIslandInfoThroughLevelNum(trackId, bonusLevelId, true)?.endCutSceneIndex ?? 0);
        return true;
    }

    /// <summary>The island has more levels to come, but not yet.</summary>
    private bool TryLeaveReleasedSectors()
    {
        if (IslandController.CurrentController is not { } map || !map.Exists() || !map.islandSectorCtrl.Exists()
            || IslandSectorCfgDB.Inst?.GetCfg(trackId, map.islandID)?.LastAvailableLevelNum() != bonusLevelId
            || map.IslandInfo?.endLevelNum == bonusLevelId)
            return false;
        if (endOfWorldManager.CanAccessEndOfWorld())
            GoToNextEndOfWorldLevel();
        else
            doMoreLevelCutScene = true;
        return true;
    }
}
