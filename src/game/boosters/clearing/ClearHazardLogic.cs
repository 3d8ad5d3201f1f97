using System.Collections;

/// <summary>Spends a booster on a hazard card. The kinds differ in what they tell and in how the hazard goes.</summary>
public abstract class ClearHazardLogic(ILorvaneBoosterActivation boosterActivation, ILastGameHazardDataService lastGameHazardDataService,
    IHazardFlyingService hazardFlyingService, IUpdateMgrService updateMgrService) : IClearHazardLogic
{
    public const float SECONDS_DELAY_FOR_CLEAR = 1.2f;
    public const float SECONDS_DELAY_FOR_GAME_OVER_CHECK = 0.5f;
    public const string SFX = "SFX_powerUpRemove";
    public const string BANNER_SFX = SFX;

    /// <summary>So long no other clear takes the card.</summary>
    private const float SecondsToClear = 2;

    protected readonly ILorvaneBoosterActivation boosterActivation = boosterActivation;
    protected readonly ILastGameHazardDataService lastGameHazardDataService = lastGameHazardDataService;
    protected readonly IHazardFlyingService hazardFlyingService = hazardFlyingService;
    protected readonly IUpdateMgrService updateMgrService = updateMgrService;

    public abstract string InputSource { get; }

    public abstract string LevelEventAction { get; }

    public abstract string HugeWinBannerTextKey { get; }

    public abstract PowerUp.PowerUpType PowerUpType { get; }

    public abstract bool WaitToShowEndGameButtonAfterClear { get; }

    /// <summary>The card leaves with its hazard.</summary>
    public abstract bool DoesClearCard { get; }

    /// <summary>The card is cleared as a move of the player would clear it.</summary>
    public abstract bool CallsCheckClearable { get; }

    public abstract float AdditionalWaitTimeAfterPlayableTimerResumed { get; }

    public virtual CoroutineHandle? ClearHazard(Card card, bool fromBooster) => updateMgrService.StartSequence(ClearHazardCoro(card, fromBooster));

    public virtual void AboutToClearHazard(Card card)
    {
    }

    public virtual void AfterDelayForClear(Card card)
    {
    }

    public virtual IEnumerator AfterAdditionalWaitTimeAfterPlayableTimerResumed(Card card)
    {
        yield return null;
    }

    public virtual IEnumerator RemoveHazardWithoutClearingCard(Card card)
    {
        yield return null;
    }

    public virtual void AboutToClearHazardWithBooster(Card card) => hazardFlyingService.CardClearedFromPF(card);

    public virtual IEnumerator ClearHazardWithBooster(Card card)
    {
        SpendBooster();
        boosterActivation.ConfigureBannerAndPlayShowAnim(HugeWinBannerTextKey, PowerUpType, BANNER_SFX, false);
        boosterActivation.PlaySFX(SFX);
        boosterActivation.PausePlayableCardTimers();
        yield return SECONDS_DELAY_FOR_CLEAR;
        AfterDelayForClear(card);
        boosterActivation.ResumePlayableCardTimers();

        if (AdditionalWaitTimeAfterPlayableTimerResumed > 0)
        {
            yield return AdditionalWaitTimeAfterPlayableTimerResumed;
            yield return AfterAdditionalWaitTimeAfterPlayableTimerResumed(card);
        }
        else if (CallsCheckClearable)
        {
            AboutToClearHazard(card);
            boosterActivation.CheckCardClearable(card, true, true, false);
        }
        else
            yield return RemoveHazardWithoutClearingCard(card);

        boosterActivation.HideUndoAndClearUndoCollection();
        if (WaitToShowEndGameButtonAfterClear)
            boosterActivation.TryShowEndGameButtonAfterWait(SECONDS_DELAY_FOR_GAME_OVER_CHECK);
        else
            boosterActivation.CheckGameOver(true, false);
    }

    private IEnumerator ClearHazardCoro(Card card, bool fromBooster)
    {
        // However this ends, the player gets the table back.
        yield return new RunAfterCurrentCoroutine(_ => boosterActivation.CheckInputOn(InputSource, false));
        boosterActivation.CheckInputOff(InputSource, false);
        if (DoesClearCard)
            card.SetCardAboutToBeCleared(SecondsToClear);
        if (!fromBooster)
            yield break;
        AboutToClearHazardWithBooster(card);
        yield return ClearHazardWithBooster(card);
    }

    private void SpendBooster()
    {
        boosterActivation.ClearPowerUpFromPurchaseRecovery(PowerUpType);
        if (boosterActivation.IsPowerUpPurchased(PowerUpType))
        {
            boosterActivation.ClearPowerupFromSaveData(PowerUpType);
            boosterActivation.SendLevelEvent(LevelEventAction);
        }
        lastGameHazardDataService.BoosterUsed(PowerUpType);
    }
}
