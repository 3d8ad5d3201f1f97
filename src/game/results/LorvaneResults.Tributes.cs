/// <summary>The way from the results to the next tribute on the map.</summary>
public partial class LorvaneResults
{
    public GameObject? nextTributeButtonGO;

    /// <summary>Where none is left, the player may buy new ones.</summary>
    public CoroutineHandle? OnFindTributeButtonClick()
    {
        if (Services.Of<IEventHubFeatureConfig>().IsEnabled())
            Services.Of<IProgressionRide>().ClearRide();
        var hasTributes = ClubPerkTributeManager.Inst.NextTributeLocation != null;
        UIAnalyticHelper.SendLegacyUIEvent(ftue_analytics_location, "tribute_btn_clicked", hasTributes ? "find" : "refresh",
            ClubPerksCfgManager.Inst.CurrentEvent?.eventId, "", ClubPerkTributeManager.Inst.AvailableTributeCount);
        if (hasTributes)
            Leave(SequenceType.Normal, findTribute: true);
        else
            BuyTributeRefreshDialog.ShowBuyTributeRefreshButtonClick(OnRefreshed);
        return null;
    }

    public void ShowNextTributeButton(bool allowed)
    {
        if (!nextTributeButtonGO.Exists())
            return;
        var isShown = allowed && gameType == LorvaneActiveGameInfo.LorvaneGameType.Normal;
        nextTributeButtonGO.SetActive(isShown);
        if (!isShown || nextTributeButtonGO.GetComponentInChildren<ClubPerkTributeButtonController>(true) is not { } button)
            return;
        button.context = ClubPerkTributeButtonController.CONTEXT_RESULTS;
        button.RefreshButtonState();
        button.SetClickable(true);
    }

    private void OnRefreshed(bool isBought)
    {
        ShowNextTributeButton(ClubPerkTributeManager.Inst.ShouldShowTributes());
        if (!isBought)
            return;
        skipInterstitialThisTime = true;
        OnFindTributeButtonClick();
    }

    /// <summary>Leads on to the next level, whatever the player says to new tributes.</summary>
    private void ShowRefreshTributesDialog() => BuyTributeRefreshDialog.ShowBuyTributeRefreshButtonClick(_ => TryToGoToNextLevel());
}
