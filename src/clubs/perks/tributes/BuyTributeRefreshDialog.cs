using System.Collections;

/// <summary>Offers new tributes to who has found all and doesn't want to wait: for coins, or for a film.</summary>
public static class BuyTributeRefreshDialog
{
    private const string defaultTitle = "perk_tribute_refresh_dialog_title", defaultMessage = "perk_tribute_refresh_dialog_msg";
    private const string Source = "tribute_refresh", Placement = "tribute";

    private static AdRewardVideoController Ads => AdRewardVideoController.Inst;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    /// <param name="boughtCallback">Hears whether there are new tributes. After a film without a reward it hears nothing.</param>
    public static CoroutineHandle ShowBuyTributeRefreshButtonClick(Action<bool>? boughtCallback) => UpdateMgr.Inst.StartSequence(DoOffer(boughtCallback));

    private static IEnumerator DoOffer(Action<bool>? boughtCallback)
    {
        var price = ClubPerkTributeManager.Inst.GetTributeRefreshPrice();
        if (price < 0 || !ClubPerkTributeManager.Inst.ShouldShowTributes())
        {
            // The event has just ended, or the volcano sleeps. Who only wants to go on may do so.
            boughtCallback?.Invoke(false);
            yield break;
        }
        Report("ask");
        CoroutineHandle? dialog = null;
        dialog = Ads.CanShowAdCTAFor(AdVideo.GamePlacement.TRIBUTE, true)
            ? OfferFilmOrCoins(price, TimeLeft, boughtCallback)
            : OfferForCoins(price, TimeLeft, boughtCallback);
        yield return dialog;

        // When the wait is over, there is nothing left to offer.
        string TimeLeft()
        {
            var left = ClubPerksCfgManager.Inst.GetTributeCfg() is { } rules ? rules.SecsToRefreshOnComplete - ClubPerksTributeData.Inst.SecondsSinceComplete : 0;
            if (left < 1)
                Dialogs.HideSpecificDialog(dialog);
            return TimeUtils.GetTimeString(TimeSpan.FromSeconds(Math.Max(left, 0)));
        }
    }

    private static CoroutineHandle? OfferForCoins(int price, Func<string> timeLeft, Action<bool>? boughtCallback) => Dialogs.Confirm(defaultTitle,
        defaultMessage, Text.Inst.TranslateIfContains("perk_tribute_refresh_dialog_btn", [price.Grouped()]), "", isYes =>
        {
            Report(isYes ? "yes" : "no");
            boughtCallback?.Invoke(isYes && TryBuy(price));
        }, true, callbackTimer_: timeLeft);

    private static CoroutineHandle? OfferFilmOrCoins(int price, Func<string> timeLeft, Action<bool>? boughtCallback)
    {
        Ads.BrontalAdsDisplayRewardedButtonShown(Placement);
        return Dialogs.AdChoice(defaultTitle, defaultMessage, Text.Inst.TranslateIfContains("watch_text"), price.Grouped(), choice =>
        {
            Report(Dialogs.AdGroupChoice(choice));
            if (choice == GenericDialogChoiceState.LEFT)
            {
                Ads.ShowTributeRewardVideo(() =>
                {
                    var isRenewed = ClubPerkTributeManager.Inst.GenerateNewTributeLocationsIfShould(true);
                    boughtCallback?.Invoke(isRenewed);
                });
                return;
            }
            var isBought = choice == GenericDialogChoiceState.RIGHT && TryBuy(price);
            if (isBought)
                Ads.BrontalAdsShowRewardedOpportunityExpired(Placement);
            boughtCallback?.Invoke(isBought);
        }, callbackTimer_: timeLeft);
    }

    /// <summary>Nobody pays for tributes that couldn't be placed, as when the event has just ended.</summary>
    private static bool TryBuy(int price)
    {
        if (!Services.Of<ILorvaneApp>().UserCanWager(price, Source) || !ClubPerkTributeManager.Inst.GenerateNewTributeLocationsIfShould(true))
            return false;
        PlayerData.GetPlayerData().ChangeCoins(new StandardTokenAdjustment(-price, Source), true, true, true, false, false);
        return true;
    }

    private static void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent("tribute", "refresh", what,
        Services.Of<IClubsOperationManager>().GetCurrentPerkWithoutNetworkCall()?.eventId ?? "unknown", "results");
}
