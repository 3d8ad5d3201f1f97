/// <summary>The stars of one game, as the game's root sees them.</summary>
public class GoldStarGameHUD(Lorvane lorvaneGame) : IGameHUD, IGoldStarGameHUD
{
    /// <summary>
    /// Filled on first use and then kept. After a failed lookup it stays null, and the next access
    /// tries again.
    /// </summary>
    private GoldStarHUDController? goldStarHUDController;
    /// <summary>
    /// The last time text handed in, stored even while the stars may not be updated, so that Start
    /// can put it on a freshly shown plate.
    /// </summary>
    private string? timeLeft;

    /// <summary>
    /// Looks the controller up when it is first needed. It can still be null after a failed lookup,
    /// which is why the queries below use ?. and fall back on 0 or false.
    /// </summary>
    private GoldStarHUDController? Stars
    {
        get
        {
            EnsureGoldStarHUDControllerLoaded();
            return goldStarHUDController;
        }
    }

    public void Start()
    {
        try
        {
            if (!IsEligibleToUpdateGoldStarStreakMeter())
                return;
            // Show has to come before the updates below, since the controller drops cards and time
            // until it has been shown. Without a controller this line throws, and the catch logs
            // it.
            Stars!.Show(lorvaneGame.GetScoringTable(), lorvaneGame.isInGameFn, lorvaneGame.ActiveGameType);
            // The plate comes in before the deal has ended, and its numbers with it.
            UpdateCardsLeft();
            if (timeLeft != null)
                Stars.SpeedStar_UpdateTimer(timeLeft);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception caught on GoldStarsHUD_Start", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public void Hide()
    {
        try
        {
            // Not tied to eligibility as Start is, so a plate that is already up still goes after
            // the switches have changed. The controller ignores the call if nothing was ever
            // shown.
            Stars!.Hide();
        }
        catch (Exception e)
        {
            HOKU.Error("Exception caught on GoldStarsHUD_Hide", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public void UpdateCardsLeft()
    {
        if (IsEligibleToUpdateGoldStarStreakMeter())
            Stars?.CompletionStar_UpdateCardsLeft(lorvaneGame.MustClearCardCount(), lorvaneGame.NumberOfMokuGoldenCardsInPlayfield(),
                lorvaneGame.NumberOfSharkCardsInPlayfield());
    }

    public void UpdateTimeLeft(string timeLeft, int timeLeftInInt)
    {
        this.timeLeft = timeLeft;
        if (IsEligibleToUpdateGoldStarStreakMeter())
            Stars?.SpeedStar_UpdateTimer(timeLeft);
    }

    public void PlayTimeWonAnim()
    {
        if (IsEligibleToUpdateGoldStarStreakMeter())
            Stars?.SpeedStar_PlayTimeWonAnim();
    }

    /// <summary>
    /// Asks the controller whether or not the stars are eligible; until the first Show the answer
    /// is 0.
    /// </summary>
    public long GetTotalMilestoneBonuses() => Stars?.StreakMeter_TotalMilestoneBonuses() ?? 0;

    public void PayMilestoneBonuses() => Stars?.StreakMeter_PayMilestoneBonuses();

    public bool WasStreakStarAchieved() => IsEligibleToUpdateGoldStarStreakMeter() && Stars?.StreakMeter_WasStreakStarAcheived() == true;

    public int GetNumSegementsCompleted() => Stars?.StreakMeter_GetNumStreakSegmentsCompleted() ?? 0;

    public void HideStreakStarAcheivedAsGameWasNotWon() => Stars?.StreakMeter_HideStreakStarAcheivedAsGameWasNotWon();

    public int GetCardStreakCountAtPriorMilestone(int currentMeterCardStreak) =>
        Stars?.StreakMeter_CardStreakCountAtPriorMilestone(currentMeterCardStreak, lorvaneGame.GetScoringTable()) ?? 0;

    public bool WasCompletionStarEarned(bool wonGame) =>
        IsEligibleToUpdateGoldStarStreakMeter() && Stars?.CompletionStar_CompletionStarEarned(wonGame) == true;

    public long StreakMeter_LogicOnlyTotalMilestoneBonuses() => Stars?.StreakMeter_LogicOnlyTotalMilestoneBonuses() ?? 0;

    /// <summary>
    /// Needs both the onboarding config's consent and a feature switch that is not off. A missing
    /// config counts as a no.
    /// </summary>
    public bool IsEligibleToUpdateGoldStarStreakMeter() =>
        LorvaneOnboardingConfig.Inst?.CanShowGoldStar() == true && !Services.Of<ISolitaireFeatureAvailability>().IsGoldStarHudDisabled();

    public void EnsureGoldStarHUDControllerLoaded() => goldStarHUDController ??= LoadGoldStarHUDController();

    public GoldStarHUDController? LoadGoldStarHUDController()
    {
        try
        {
            // Called directly, this asks the locator again even when a controller is held; a
            // failed lookup leaves the earlier one in place.
            goldStarHUDController = Locator.Inst.GetRequiredService<GoldStarHUDController>();
        }
        catch (Exception e)
        {
            HOKU.Error("Exception caught on LoadGoldStarHUDController", HOKU.Topic.SOLITAIRE_GAME, e);
        }
        return goldStarHUDController;
    }
}
