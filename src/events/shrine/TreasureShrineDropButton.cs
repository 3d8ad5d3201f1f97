using System.Collections;

/// <summary>What the next drop costs: a medallion, or coins, or a film.</summary>
public class TreasureShrineDropButton : Component
{
    private const AdVideo.GamePlacement shrineGamePlacement = AdVideo.GamePlacement.SHRINE;
    private const string shrinePlacementName = "shrine";
    private const float AdDelay = 5;

    public GameObject? coinCostObj;
    public GameObject? medallionCostObj;
    public Label? coinText;
    public Label? medallionText;
    public Animator? btnAnim;
    public GameObject? adGroupObj;

    /// <summary>How many films are left today.</summary>
    public Label? adRemaining_TMP;

    private CoroutineHandle? adGroup;

    private static AdRewardVideoController Ads => AdRewardVideoController.Inst;

    public void RefreshDisplay(bool delayAdGroup)
    {
        adGroup?.StopIncludingAllWaitHandles();
        var medallions = TreasureShrineCfgDB.Inst.AvailableMedallions;
        medallionCostObj!.SetActive(medallions > 0);
        coinCostObj!.SetActive(medallions <= 0);
        medallionText!.Text = $"x {medallions}";
        coinText!.Text = TreasureShrineCfgDB.Inst.GetCoinCost().Grouped();
        if (medallions > 0)
        {
            adGroupObj!.SetActive(false);
            Ads.BrontalAdsSkipShowRewardedOpportunity(shrinePlacementName, "numMedallions_gt_0");
            return;
        }
        adGroup = UpdateMgr.Inst.StartSequence(GameObject, DoOfferFilm(delayAdGroup ? AdDelay : 0));
    }

    public void OnDropStart() => Jukebox.InstNoCreate?.PlaySFX("sfx_tShrine_add_medallion");

    public void OnDropFinish() => btnAnim!.Play("btns_release");

    protected override void OnDisabled()
    {
        if (adGroupObj is { ActiveSelf: true })
            Ads.BrontalAdsShowRewardedOpportunityExpired(shrinePlacementName);
    }

    private IEnumerator DoOfferFilm(float delay)
    {
        if (delay > 0)
            yield return delay;
        if (!Ads.CanShowAdCTAFor(shrineGamePlacement, true))
            yield break;
        adRemaining_TMP!.Text = $"{AdVideo.Inst.AdLimit(shrineGamePlacement) - AdVideo.Inst.GetWatchCount(shrineGamePlacement)}";
        adGroupObj!.SetActive(true);
        Ads.BrontalAdsDisplayRewardedButtonShown(shrinePlacementName);
    }
}
