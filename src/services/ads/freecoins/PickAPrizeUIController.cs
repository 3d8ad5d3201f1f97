/*
 * Runs the card dialog after a film. ShowCardsAndStartFlow takes amounts that were drawn before
 * the dialog opens, so the card picked decides only where they appear. OnCardClick starts the
 * payment, turns the cards and opens the ways out. From there the close or the watch button hides
 * the dialog, and the callback given at the start runs at most once, through CallBack.
 */
using System.Collections;

namespace Ads;

/// <summary>After a film three cards lie face down. The player picks one, and sees a little later what the others held.</summary>
[CanUnloadPrefabInstance]
public sealed class PickAPrizeUIController : UIBaseModalDialogController
{
    private const float DELAY_BETWEEN_CARD_APPEARANCES = 0.084f, PauseBeforeOthers = 2.5f;

    /// <summary>The middle one comes last.</summary>
    private static readonly int[] Deal = [0, 2, 1];

    public PickAPrizeCardUIController[] cards = [];
    public GameObject? btnClose;
    public GameObject? btnWatch;

    private string placementName = "";
    private int winningAwardAmount;
    private int[] losingAwardAmounts = [];
    private Action? callbackHandler;
    private bool winnerAlreadySelected;

    /// <summary>The cards lie there; nothing leads away from them before one is picked.</summary>
    protected override string BackButtonContext => "adsPrizePick";

    /// <param name="awardRange">For the report.</param>
    /// <param name="callback">Comes once: when the player wants another film, or when he leaves.</param>
    public void ShowCardsAndStartFlow(string placement, AwardRange awardRange, int winningAmount, int[] losingAmounts, Action? callback)
    {
        (placementName, winningAwardAmount, losingAwardAmounts, callbackHandler) = (placement, winningAmount, losingAmounts, callback);
        btnClose!.SetActive(false);
        btnWatch!.SetActive(false);
        Show();
        UpdateMgr.Inst.StartSequence(GameObject, DoDeal());
        Report("show", awardRange.lowest, awardRange.highest);
    }

    public void OnCardClick(PickAPrizeCardUIController card)
    {
        // Without this flag a second click would pay again.
        if (winnerAlreadySelected)
            return;
        winnerAlreadySelected = true;
        // Payment starts before the cards turn, so an error while they are shown doesn't cost the
        // reward. AwardManager clears its recovery note as it pays.
        AwardManager.AwardCoinsWithoutDialogUX_Async(placementName, winningAwardAmount);
        // Whatever goes wrong with the cards, there is a way out.
        AdLogger.Try("ShowAllCards() Exception:", () => ShowAllCards(card));
        btnWatch!.SetActive(FreeCoinsAwardAmountService.PickAPrizeSerializationOn && AdRewardVideoController.Inst.IsUserAllowedToWatchAd(true));
        btnClose!.SetActive(true);
        ResumeBackButton();
    }

    public void OnCloseButtonClick() => Hide();

    public void OnWatchButtonClick()
    {
        if (callbackHandler == null)
            return;
        // This has to come before PlayVideo: the callback from FreeCoinsAdController ends in
        // UpdateViewState, which resets adInPlayingState, and while that is set PlayVideo returns
        // at once.
        CallBack();
        Report("watch_clicked");
        FreeCoinsAdController.Inst?.PlayVideo();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PickAPrizeUIController>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        Sole<PickAPrizeUIController>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The back button rests from here until OnCardClick resumes it.
        PauseBackButton();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        // Serves the close button; after OnWatchButtonClick the handler is already null, and
        // nothing runs twice.
        CallBack();
        Report("closed");
    }

    protected override void OnDidFinishHide()
    {
        AdBannerController.Inst.TriggerBannerIfAvailable("banner", LorvaneGlobals.Inst?.adsCfg?.bannerUINamePickPrizeClose ?? "");
        base.OnDidFinishHide();
    }

    private void Report(string what, int first = 0, int second = 0) =>
        UIAnalyticHelper.SendLegacyUIEvent("ads_pickaprize", what, "", placementName, "", first, second);

    private void CallBack()
    {
        // Cleared before the call, so that a callback that leads back here finds null.
        var callback = callbackHandler;
        callbackHandler = null;
        callback?.Invoke();
    }

    private void ShowAllCards(PickAPrizeCardUIController winner)
    {
        winner.SetCardUIAwardAmount(winningAwardAmount);
        winner.FireTrigger("changeToWin");
        Jukebox.InstNoCreate?.PlaySFX("SFX_cardReveal_02");
        Report("card_picked", Array.IndexOf(cards, winner) + 1, winningAwardAmount);
        // Zip pairs the cards left over with the losing amounts from the back, and stops at the
        // shorter list. With amounts 500 and 2000 and the first card picked, the second shows 2000
        // and the third 500.
        foreach (var (other, amount) in cards.Where(other => other != winner).Zip(losingAwardAmounts.Reverse()))
            UpdateMgr.Inst.StartSequence(GameObject, DoTurn(other, amount));
    }

    private IEnumerator DoDeal()
    {
        yield return null;
        foreach (var i in Deal)
        {
            cards[i].FireTrigger("changeToShow");
            yield return DELAY_BETWEEN_CARD_APPEARANCES;
        }
    }

    /// <summary>
    /// Each card left over runs its own sequence, so they wait side by side and turn after the same
    /// pause. The amount is written just before the turn.
    /// </summary>
    private IEnumerator DoTurn(PickAPrizeCardUIController card, int amount)
    {
        card.FireTrigger("changeToPauseBeforeLoss");
        yield return PauseBeforeOthers;
        card.SetCardUIAwardAmount(amount);
        card.FireTrigger("changetoLoss");
        Report("card_not_picked", Array.IndexOf(cards, card) + 1, amount);
    }
}
