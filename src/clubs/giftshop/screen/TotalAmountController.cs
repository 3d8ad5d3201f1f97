/*
 * Shows an amount and lets it run to a new one, with sounds if wanted. A subclass calls Show to
 * set the number at once and AnimateTotal to count towards it; both go by shown, the number now on
 * the label. The gem counter here does the first when it is enabled and the second at each change
 * of the gem count.
 */
using System.Collections;

/// <summary>How much the player has of something. It counts to the new amount when that changes.</summary>
public abstract class TotalAmountController : Component
{
    private const float CountingSeconds = 0.75f;

    public Label? totalTxt;
    public string loopStartSFX = "SFX_tokenLoop";
    public string loopEndSFX = "SFX_tokenLoopEnd";
    public float loopFadeOutInSec = 0.1f;

    /// <summary>
    /// No real total is -1, so the first Show writes its text even for 0.
    /// </summary>
    private long shown = -1;
    private CoroutineHandle? counting;

    protected void AnimateTotal(long newTotal, bool withSFX) => UpdateMgr.Inst.StartSequence(ref counting, GameObject, DoCount(newTotal, withSFX));

    protected void Show(long total)
    {
        // Small changes give the same whole number for many frames; the label is then left alone.
        if (total == shown)
            return;
        shown = total;
        totalTxt!.Text = $"{total:n0}";
    }

    private IEnumerator DoCount(long newTotal, bool withSFX)
    {
        // Fixed before the loop, because Show moves shown with each step. A count that starts amid
        // another goes on from the visible number.
        var from = shown;
        if (withSFX)
            Jukebox.InstNoCreate?.PlaySFX(loopStartSFX);
        for (var time = 0f; time < CountingSeconds; time += Clock.Delta)
        {
            // From 100 to 200, half of the time gives 150. A falling total works too, as the
            // difference is negative.
            Show(from + (long)(time / CountingSeconds * (newTotal - from)));
            yield return null;
        }
        // The loop stops short of the full share, so the exact total is set here.
        Show(newTotal);
        if (!withSFX)
            yield break;
        Jukebox.InstNoCreate?.FadeOutSFX(loopStartSFX, loopFadeOutInSec);
        Jukebox.InstNoCreate?.PlaySFX(loopEndSFX);
    }
}

/// <summary>The player's gems, and where more of them come from.</summary>
public class TotalGemController : TotalAmountController
{
    private const string clubLeaderboardAnnouncementId = "club-leaderboard-with-event";
    private const string clubLeaderboardNoEventAnnouncementId = "club-leaderboard-no-event";

    /// <summary>Wired to the counter.</summary>
    public void OnClickTotalGem()
    {
        var hasEvent = ClubPerksCfgManager.Inst.CurrentEvent != null;
        DIPSCfg.Inst?.GetCampaignByID(hasEvent ? clubLeaderboardAnnouncementId : clubLeaderboardNoEventAnnouncementId)?.TriggerPopup(DIPSTriggerType.NONE, false, false, true);
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "gem_info_clicked", hasEvent ? "club_perks_lb_rewards" : "general info", "", "");
    }

    protected override void OnEnabled()
    {
        // The event is static, so OnDisabled must take the handler off again.
        StoreInventory.OnUpdateGemCount += Count;
        Show(StoreInventory.Inst.gemCount.Data);
    }

    protected override void OnDisabled() => StoreInventory.OnUpdateGemCount -= Count;

    private void Count(int gems) => AnimateTotal(gems, true);
}
