/*
 * Fills the screen with the current level: its name, price, boosters, stars and event icons.
 * UpdatePreGameScreen is the way in for callers that want a refresh, and it holds back while a
 * level loads; ShowLevel does the work and is called directly when the screen opens. ShowLevel
 * first fetches levelData and stops early without it, since the price needs it. The stars come
 * from the level's saved status, and the event icons follow one frame later. The remaining methods
 * switch buttons, timed rewards and effects for callers.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>What the screen tells of the level. Everything that changes it asks for a refresh.</summary>
public partial class LorvanePreGame
{
    /// <summary>On the way to the table the game is paid for already, and a refresh would forget that.</summary>
    public void UpdatePreGameScreen()
    {
        if (!isLoadingPlayfield)
            ShowLevel();
    }

    private void ShowLevel()
    {
        if (Lorvane.Inst is not { } game || !game.Exists())
            return;
        var hasTicket = StoreInventory.Inst.entryTicketCount.Data > 0;
        var hasFreeTime = TimerSyncData.Inst.HasFreeplayTimedReward();
        PreGameEntryCostAndTimedRewardsGroupView?.ShowApplicableRewards(ShouldShowTimedRewards());
        PreGameCseDoublerView?.TryShow();
        game.SetClubSeasonalEventDoublerState(false);
        game.SetGameEntryCostPaidState(false);

        // Set before the level data is looked up, so the name is right even if the rest can't be
        // filled.
        var name = game.GetLevelNameForUI();
        levelText?.Text = name;
        star_grp_intro_level_text?.Text = name;
        UpdatePlayfieldDataByGameType();
        if (!levelData.Exists())
            return;
        SetupBetup(hasTicket, hasFreeTime);
        // The last game's record is emptied before the inventory is gathered into it anew.
        Services.Of<ILastGameHazardDataService>().Reset().GatherInventory();
        ShowInGameBoosters();
        // Passes ALL whatever preGameStarShowState says. On intro islands the speed and streak
        // stars stay out of sight because their sockets are switched off.
        SetUpCompletedStars(PreGameStarShowState.ALL);
        SetupEventHub();
        // The parts come after levelData, price and stars, so they refresh against the new level.
        foreach (var part in parts)
            part.Refresh();
        if (DozodUVezEventSyncService.Inst.HasCurrentActiveEvent())
            DozodUVezStreakDialogueView.LoadAndCall(null, false, true);
        if (LorvaneUpsellPowerDialog.Inst is { } offers && offers.Exists())
            offers.upsellPowersEventstates?.ChangeStateTo("ready");
    }

    public void UpdatePreGameScreenFromBetup() => UpdatePreGameScreen();

    /// <summary>
    /// Gives null without a loader, which ShowLevel takes as "nothing more to fill".
    /// </summary>
    public void UpdatePlayfieldDataByGameType() =>
        levelData = LorvaneLoadPlayfield.Inst.OrNull()?.GetPlayfieldDataByGameType(LorvaneGameType.Normal);

    public void TryDecrementAndFlipUsableItemDisplays()
    {
        PreGameEntryCostAndTimedRewardsGroupView?.TryDecrementAndFlipSingleItemDisplays();
        PreGameCseDoublerView?.TryDecrement();
    }

    /// <summary>
    /// "&amp;&amp;" binds before "||": consolidation alone is enough, otherwise both other flags
    /// are needed.
    /// </summary>
    public bool ShouldShowTimedRewards() => DailyBonusConsolidationOn() || preGameImprovement && showTimedRewards;

    public bool DailyBonusConsolidationOn()
    {
        // Until the config has arrived the answer is false, with an error logged for each call.
        if (LoginStreakCfgDB.Inst is { } config)
            return config.dailyBonusConsolidationOn;
        HOKU.Error("LorvanePreGame.DailyBonusConsolidationOn: needs LiveOps data before LorvaneGlobals.Inst.loginStreakCfg is ready (race condition).  "
            + "Defaulting to false", HOKU.Topic.SOLITAIRE_GAME);
        return false;
    }

    /// <summary>
    /// The search passes over inactive objects, so a play button that is switched off keeps its
    /// state. The leaderboard button further down is looked up with true and is found even when
    /// inactive.
    /// </summary>
    public void SetPlayButtonInteractable(bool interactable) =>
        preGamePlayBtnLoc.OrNull()?.GameObject.GetComponentInChildren<BetterButton>(false)?.Interactable = interactable;

    public void SetExitButtonInteractable(bool interactable) => preGameExitBtn?.Interactable = interactable;

    /// <summary>
    /// Covers the HUD buttons that lie above this screen too, as they would otherwise stay usable.
    /// They are reached only while showing.
    /// </summary>
    public void SetPregameButtonsInteractivity(bool interactable)
    {
        SetPlayButtonInteractable(interactable);
        SetExitButtonInteractable(interactable);
        if (FreeCoinsHUDController.Inst is { IsShowing: true } freeCoins && freeCoins.Exists())
            freeCoins.freeCoinsButton?.Interactable = interactable;
        if (LeaderboardV2HUDUIController.IsShowing)
            LeaderboardV2HUDUIController.Inst?.GameObject.GetComponentInChildren<Selectable>(true)?.Interactable = interactable;
    }

    public void SetParticleFxVisibility(bool visible) => ParticleFx?.SetActive(visible);

    public void ResetPowerUps()
    {
        foreach (var slot in Slots())
            slot?.SetPowerUpActive(false);
    }

    public void AddCanvasToExcludeList(Canvas canvas, bool enableIt) => betterCanvasesController?.AddCanvasToExcludeList(canvas, enableIt);

    public void SetLevelOverridesFromDebug()
    {
    }

    /// <summary>
    /// Each state adds a star to the one before: GOAL fills the goal, GOALSPEED also the speed, ALL
    /// also the streak. Sockets beyond the state are not touched, so NONE changes nothing outside a
    /// club competition.
    /// </summary>
    private void SetUpCompletedStars(PreGameStarShowState starShowState)
    {
        // In a club competition the three sockets show the shovel sprite, and nothing is drawn
        // inside or over them.
        if (ClubCompetitionMode)
        {
            foreach (var socket in (Image?[])[goldStarGoalImage, goldStarStreakImage, goldStarSpeedImage])
                socket?.Sprite = goldStarAsShovelSprite;
            foreach (var part in (GameObject?[])[goldStarGoalSubImage, goldStarStreakSubImage, goldStarSpeedSubImage,
                preGameCompletionStar, preGameSpeedStar, preGameStreakStar])
                part?.SetActive(false);
            return;
        }
        // Without gold star progress the status is null, and the sockets appear with no star won.
        var status = featureAvailability.IsGoldStarProgressAvailable() ? GetLevelStatusData() : null;
        if (starShowState != PreGameStarShowState.NONE)
            ShowStar(goldStarGoalImage, goldStarGoalDefaultSprite, goldStarGoalSubImage, preGameCompletionStar, status?.completed);
        if (starShowState is PreGameStarShowState.GOALSPEED or PreGameStarShowState.ALL)
            ShowStar(goldStarSpeedImage, goldSpeedGoalDefaultSprite, goldStarSpeedSubImage, preGameSpeedStar, status?.speeded);
        if (starShowState == PreGameStarShowState.ALL)
            ShowStar(goldStarStreakImage, goldStreakGoalDefaultSprite, goldStarStreakSubImage, preGameStreakStar, status?.streaked);
    }

    private static void ShowStar(Image? socket, Sprite? sprite, GameObject? inside, GameObject? star, bool? isWon)
    {
        socket?.Sprite = sprite;
        inside?.SetActive(true);
        // Null, for an unknown status, counts as not won.
        star?.SetActive(isWon == true);
    }

    /// <summary>
    /// An end-of-world level goes first, then the event mode; all else takes the status of the
    /// current level. It needs a running game, which ShowLevel has checked.
    /// </summary>
    private LevelStatusData? GetLevelStatusData()
    {
        var game = Lorvane.Inst!;
        if (EndOfWorldMode && game.IsCurrentLevelFromEndOfWorld())
            return endOfWorldManager.GetLevelStatusData(game.EndOfWorldLevelIndex);
        return VidoruvurevMode ? Services.Of<IVidoruvurevEventDataProvider>().GetCurrentLevelStatusData() : game.GetCurrentLSD();
    }

    private void SetupEventHub()
    {
        // Both groups are hidden, not just the chosen one, so that no icons remain from the other.
        eventIconGroup?.Hide();
        multiRowEventIconGroup?.Hide();
        UpdateMgr.Inst.StartSequence(GameObject, ShowIconsAfterPreviousIconsDestroyedFromHide());
    }

    private IEnumerator ShowIconsAfterPreviousIconsDestroyedFromHide()
    {
        // Unity carries out Destroy at the end of the frame. Icons thrown away by Hide would still
        // be there if the new ones were shown at once.
        yield return null;
        if (Services.Of<IEventHubFeatureConfig>().IsEnabled())
            ChosenEventIcons?.Show();
    }

    /// <summary>
    /// One flag picks the group for showing and for hiding, so the two can't go to different
    /// groups.
    /// </summary>
    private PregameEventIconGroupController? ChosenEventIcons => (UsePreGameIconsV1 ? eventIconGroup : multiRowEventIconGroup).OrNull();

    private void HideAndResetEventIcons() => ChosenEventIcons?.Hide();
}
