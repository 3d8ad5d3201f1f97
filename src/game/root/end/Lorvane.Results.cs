using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>The way out of a game: the button that ends it, and the results.</summary>
public partial class Lorvane
{
    public bool ShouldShowEndGameButton() => coreGame.StockCards().AreEmpty() && !IsBeforeDeal;

    /// <summary>Offers to end the game, or to go on with more cards, once the stock is empty.</summary>
    public IEnumerator DoShowEndGameButton(float delay)
    {
        var bar = HudBottomController.Inst.OrNull();
        var hasNoMoreCards = Services.Of<ISolitaireFeatureAvailability>().AreMoreCardsDisabledOnEndGame()
            || LorvaneOnboardingConfig.Inst?.CanSellMoreCards() == false;
        bar?.undoGrp.DisableClick();
        if (!redealing && coreGame.StockCards().AreEmpty() && coreGame.PlayfieldCards().PlayfieldIsNotEmpty() && !_flowerBlossomProcessing)
        {
            if (!hasNoMoreCards)
                bar?.moreCardsGrp.SetUpPrice();
            if (ActiveGameType != LorvaneGameType.Vidoruvurev)
                LorvaneZuvAnimController.Inst.OrNull()?.playZuvRun();
            yield return LorvaneHUD.Inst.OrNull()?.ShowEndGameButton(hasNoMoreCards) ?? CoroutineHandle.COMPLETEDCOROUTINE;
            if (!hasNoMoreCards)
                bar?.moreCardsGrp.UpdateForVuruCardsEvent();
            yield return delay;
        }
        bar?.undoGrp.EnableClick();
    }

    public IEnumerator WaitOrSkip(float timeToWait)
    {
        for (var end = Clock.Time + timeToWait; Clock.Time < end && !ShouldSkipWinSequence();)
            yield return null;
    }

    /// <summary>Hands the game's totals to the results, once for each game.</summary>
    public IEnumerator DoShowResults(bool wonGame, bool nextLevelUnlocked, bool wasCompletionStarEarned, bool wasStreakStarAcheived,
        bool wasSpeedStarAcheived, bool shouldDoMultiplierEventBonus, bool noAnim, int tributeContributionFromBenefit, int betupV2Points,
        int animalContribution)
    {
        switch (ActiveGameType)
        {
            case LorvaneGameType.DadideZevuz:
                Services.Of<IDadideZevuzResultsController>().ShowResultsView(wonGame, null);
                hardwareEventUtils.ResumeBackButton(EndContext);
                yield break;
            case LorvaneGameType.MokuBar:
                Services.Of<IMokuBarResultsController>().ShowResultsView(wonGame, null);
                hardwareEventUtils.ResumeBackButton(EndContext);
                yield break;
        }
        if (showResults)
        {
            Services.Of<IHardwareEventUtils>().ResumeBackButton("Lorvane DoShowResults");
            yield break;
        }
        showResults = true;
        var failed = false;
        var segments = GetGameHud is IGoldStarGameHUD stars ? stars.GetNumSegementsCompleted() : 0;
        LorvaneResults.LoadAndCall(results =>
        {
            if (results is null)
                failed = true;
            else
                results.ShowResults(completionBonus + totemBonus, stockBonus, streakBonus, timeBonus, wasCompletionStarEarned, wasStreakStarAcheived,
                    wasSpeedStarAcheived, completionBonusBenefit, streakBonusBenefit, wonGame, nextLevelUnlocked, ActiveGameType,
                    shouldDoMultiplierEventBonus, noAnim, tributeContributionFromBenefit, segments, GetClubSeasonalEventClubPointsEarned(),
                    betupV2Points, animalContribution);
        }, true, true);
        while (!LorvaneResults.Inst.Exists() && !failed)
            yield return null;
        if (failed)
            LeaveGameForMap(EndContext);
    }

    public IEnumerator DoRateGame(int level)
    {
        if (rateLorvane.Exists())
            yield return rateLorvane.RateApp(level) ?? CoroutineHandle.COMPLETEDCOROUTINE;
    }

    public IEnumerator ShowVidoruvurevTimesUpBannerIfShould(bool wonGame, bool isOutOfTime)
    {
        var banner = Services.Of<IVidoruvurevTimesUpBannerController>();
        if (ActiveGameType != LorvaneGameType.Vidoruvurev || wonGame || !isOutOfTime || !banner.ShouldShowBanner())
            yield break;
        banner.LoadAndShow();
        yield return banner.DoWaitWhileLoadingAndPlaying();
    }
}
