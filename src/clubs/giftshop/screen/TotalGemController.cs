/*
 * Keeps the gem label equal to the player's gem count while the component is enabled. OnEnabled
 * shows the current count at once and listens for changes; each change starts DoCount, which moves
 * the number step by step through Show. A tap on the counter opens a campaign's popup that depends
 * on whether an event is running.
 */
using System.Collections;

/// <summary>The player's gems, and where more of them come from. It counts to the new amount when that changes.</summary>
public class TotalGemController : Component
{
    private const string clubLeaderboardAnnouncementId = "club-leaderboard-with-event";
    private const string clubLeaderboardNoEventAnnouncementId = "club-leaderboard-no-event";
    private const float CountingSeconds = 0.75f, LoopFade = 0.1f;

    public Label? totalTxt;

    /// <summary>
    /// What the label says now, also in the middle of a count, so that the next count can start
    /// from there.
    /// </summary>
    private int shown;
    private CoroutineHandle? counting;

    /// <summary>Wired to the counter.</summary>
    public void OnClickTotalGem()
    {
        var hasEvent = ClubPerksCfgManager.Inst.CurrentEvent != null;
        // Without such a campaign a plain dialog explains the gems, so the tap is always answered.
        if (DIPSCfg.Inst?.GetCampaignByID(hasEvent ? clubLeaderboardAnnouncementId : clubLeaderboardNoEventAnnouncementId) is { } campaign)
            campaign.TriggerPopup(DIPSTriggerType.NONE, false, false, true);
        else
            Services.Of<IGenericDialogManager>().Alert("giftshop_tab_gems", "giftshop_gems_info");
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "gem_info_clicked", hasEvent ? "club_perks_lb_rewards" : "general info", "", "");
    }

    protected override void OnEnabled()
    {
        StoreInventory.OnUpdateGemCount += Count;
        Show(StoreInventory.Inst.gemCount.Data);
    }

    /// <summary>
    /// Must match the subscription in OnEnabled, or the static event would go on calling a disabled
    /// counter.
    /// </summary>
    protected override void OnDisabled() => StoreInventory.OnUpdateGemCount -= Count;

    private void Count(int gems) => UpdateMgr.Inst.StartSequence(ref counting, GameObject, DoCount(gems));

    private void Show(int gems)
    {
        shown = gems;
        totalTxt!.Text = $"{gems:n0}";
    }

    private IEnumerator DoCount(int gems)
    {
        var from = shown;
        Jukebox.InstNoCreate?.PlaySFX("SFX_tokenLoop");
        for (var time = 0f; time < CountingSeconds; time += Clock.Delta)
        {
            // The cast cuts off fractions. From 50 down to 20, half of the time gives 50 - 15 =
            // 35.
            Show(from + (int)(time / CountingSeconds * (gems - from)));
            yield return null;
        }
        // The last step in the loop lies below the full share; this sets the exact count.
        Show(gems);
        Jukebox.InstNoCreate?.FadeOutSFX("SFX_tokenLoop", LoopFade);
        Jukebox.InstNoCreate?.PlaySFX("SFX_tokenLoopEnd");
    }
}
