/*
 * Passes the game's events to three controllers, one for each star, and to the plate they stand
 * on. Show obtains the controllers, brings in the plate and then sets each star up for the kind of
 * game; only after that do updates get through, and until then queries answer 0 or false. Hide
 * resets the completion star and stops the meter but keeps the controllers, so results can still
 * be asked for afterwards. The plate is reached through GoldStarsHUDView.Inst, which may be
 * missing, and most calls to it then do nothing.
 */
using static LorvaneActiveGameInfo;

public interface IGoldStarHUDController
{
    void SetTierWood();

    void SetTierSilver();

    void SetTierGold();

    void ShowBackgroundColorFriendChallenge();

    void ShowBackgroundColorClubCompetition();

    void ShowBackgroundVidoruvurevBoss();
}

/// <summary>Runs the completion, speed and streak stars of a game. Until it has been shown once it knows of no star.</summary>
public class GoldStarHUDController : IGoldStarHUDController
{
    /// <summary>
    /// Made anew by each Show, whereas the speed and completion controllers are asked of the
    /// locator.
    /// </summary>
    private IStreakMeterHUDControllerV1? streakMeterControllerV1b;
    private ISpeedStarController? speedStarControllerV2;
    private ICompletionStarController? completionStarControllerV2;
    /// <summary>
    /// Handed in by the animation component when it is created, so it can be missing while no plate
    /// exists.
    /// </summary>
    private GoldStarsHUDAnimationEvents? goldStarsHUDAnimationEvents;
    /// <summary>
    /// Opens the gate for updates and queries. Hide does not close it again.
    /// </summary>
    private bool hasShown;
    private bool alreadyWarnedAboutLiveops;

    /// <summary>
    /// Looked up at each use, because the view sets Inst when it is created and clears it when it
    /// is destroyed.
    /// </summary>
    private static GoldStarsHUDView? View => GoldStarsHUDView.Inst.OrNull();

    /// <summary>
    /// Without the globals a new config stands in with its switches off, so CheckLiveOps then takes
    /// the backend as not having answered.
    /// </summary>
    private static GoldStarsHUDCfg Config => LorvaneGlobals.Inst?.goldStarsHUDCfg ?? new GoldStarsHUDCfg();

    public void SetTierWood() => View?.ShowBackgroundTierWood();

    public void SetTierSilver() => View?.ShowBackgroundTierSilver();

    public void SetTierGold() => View?.ShowBackgroundTierGold();

    public void ShowBackgroundColorFriendChallenge() => View?.ShowBackgroundColorFriendChallenge();

    public void ShowBackgroundColorClubCompetition() => View?.ShowBackgroundColorClubCompetition();

    public void ShowBackgroundVidoruvurevBoss() => View?.ShowBackgroundVidoruvurevBoss();

    public void Show(ScoringTable? scoringTable, Func<bool> isInGameFn, LorvaneGameType gametype)
    {
        CheckLiveOps();
        streakMeterControllerV1b = new StreakMeterHUDControllerV1b(this);
        speedStarControllerV2 = Locator.Inst.GetRequiredService<ISpeedStarController>();
        completionStarControllerV2 = Locator.Inst.GetRequiredService<ICompletionStarController>();
        // The plate must exist by now. If it does not, this throws before hasShown is set, and on
        // a first Show the later updates stay blocked.
        GoldStarsHUDView.Inst!.Show(gametype);
        // The booster questions go in as functions, so the speed star asks them when the time runs
        // out and not just once here.
        speedStarControllerV2.Reset(Config, IsMoreTimeInSlot, ActivateMoreTime, isInGameFn, gametype);
        // A game without a scoring table gets a default completion config instead of null.
        completionStarControllerV2.Setup(scoringTable?.completionStarConfig ?? new ScoringTable.CompletionStarConfig(), Config, gametype);
        streakMeterControllerV1b.Start(gametype);
        // Set last, so that the gate opens only when the three controllers are there and set up.
        hasShown = true;
    }

    public void Hide()
    {
        CheckLiveOps();
        // Hide may come for a game whose stars were never shown; there is nothing to reset then.
        if (!hasShown || speedStarControllerV2 == null)
            return;
        completionStarControllerV2!.Reset();
        streakMeterControllerV1b!.Stop();
        View?.Hide();
    }

    public void TurnOffPanel() => View?.TurnOffPanel();

    public bool IsShowing() => View?.IsShowingHud() ?? false;

    public void RegisterAnimationEvents(GoldStarsHUDAnimationEvents events) => goldStarsHUDAnimationEvents = events;

    /// <summary>
    /// Needs both a living animation component and its flag, which is raised when the show
    /// animation ends and lowered when the hide animation starts.
    /// </summary>
    public bool IsAnimatedIn() => goldStarsHUDAnimationEvents.Exists() && goldStarsHUDAnimationEvents.hudIsAnimatedIn;

    public void SpeedStar_UpdateTimer(string timeLeft)
    {
        if (IsReady())
            speedStarControllerV2!.UpdateTimer(timeLeft);
    }

    public void SpeedStar_PlayTimeWonAnim()
    {
        if (IsReady())
            speedStarControllerV2!.StarWon();
    }

    public long StreakMeter_TotalMilestoneBonuses() => IsReady() ? streakMeterControllerV1b!.CalculateBonus() : 0;

    public void StreakMeter_PayMilestoneBonuses()
    {
        if (IsReady())
            streakMeterControllerV1b!.PayBonuses();
    }

    /// <summary>
    /// Gives the same number as the total: both end in CalculateBonus, and paying out is left to
    /// StreakMeter_PayMilestoneBonuses.
    /// </summary>
    public long StreakMeter_LogicOnlyTotalMilestoneBonuses() => StreakMeter_TotalMilestoneBonuses();

    public bool StreakMeter_WasStreakStarAcheived() => IsReady() && streakMeterControllerV1b!.WasStreakStarAcheived();

    public int StreakMeter_GetNumStreakSegmentsCompleted() => IsReady() ? streakMeterControllerV1b!.GetNumStreakSegmentsCompleted() : 0;

    public void StreakMeter_HideStreakStarAcheivedAsGameWasNotWon()
    {
        if (IsReady())
            streakMeterControllerV1b!.HideStreakStarAcheivedAsGameWasNotWon();
    }

    /// <summary>
    /// Tests hasShown directly instead of IsReady, so this question never sets off the live ops
    /// report.
    /// </summary>
    public int StreakMeter_CardStreakCountAtPriorMilestone(int currentMeterCardStreak, ScoringTable? scoringTable) =>
        hasShown ? streakMeterControllerV1b!.CardStreakCountAtPriorMilestone(currentMeterCardStreak, scoringTable) : 0;

    public void CompletionStar_UpdateCardsLeft(int allCardsLeft, int goldenMokuCardsLeft, int sharkCardsLeft)
    {
        if (IsReady())
            completionStarControllerV2!.UpdateCardsLeft(allCardsLeft, goldenMokuCardsLeft, sharkCardsLeft);
    }

    /// <summary>Tells whether the goal was reached; whoever asks knows whether the game was won.</summary>
    public bool CompletionStar_CompletionStarEarned(bool wonGame) => IsReady() && completionStarControllerV2!.WasCompletionStarAcheived();

    private static bool IsMoreTimeInSlot() => BoosterHUD.Inst is { } boosters && boosters.Exists() && boosters.IsPowerUpActive(PowerUp.PowerUpType.MoreTime);

    private static void ActivateMoreTime() => BoosterHUD.Inst.OrNull()?.EmulateMoreTimePowerUpClicked();

    /// <summary>
    /// Checks the live ops switches before it answers, so even a call that comes before the first
    /// Show can send the report.
    /// </summary>
    private bool IsReady()
    {
        CheckLiveOps();
        return hasShown;
    }

    /// <summary>Reports once that the backend has not set the switches.</summary>
    private void CheckLiveOps()
    {
        if (alreadyWarnedAboutLiveops || Config.useNewGoldStarHUDLiveOpsSet)
            return;
        // Sends level 0 when there is no game object to ask. The flag set below keeps it to one
        // report for each controller.
        UIAnalyticHelper.SendLegacyUIEvent("streak_meter", "no_liveops", "", "", "", Lorvane.Inst.OrNull()?.GetUnlockedLevel(Lorvane.trackId) ?? 0);
        alreadyWarnedAboutLiveops = true;
    }
}
