using System.Collections;
using static WheelV2ProgressionState;

/// <summary>Brings the player back to a wheel that he left.</summary>
public interface IWheelV2DipsManager
{
    /// <summary>Lets a wheel go that has nothing more to give.</summary>
    bool ShouldShowReturnAnnouncement();

    CoroutineHandle? ShowReturnAnnouncement();
}

/// <inheritdoc cref="IWheelV2DipsManager"/>
public class WheelV2DipsManager(IWheelV2ConfigWrapper config, IWheelV2SyncDataService syncData, IUpdateMgrService updateMgr) : IWheelV2DipsManager
{
    public bool ShouldShowReturnAnnouncement()
    {
        if (!config.IsFeatureFlagEnabled())
            return false;
        var state = syncData.GetWheelV2ProgressionState();
        if (state == PremiumRewardsAvailable
            || state is not (Unavailable or PremiumSpinOffering) && (syncData.GetIslandTrackAndLevel().level > 1 || syncData.GetEndOfWorldLevel() > 1))
            return true;
        syncData.ResetToUnavailable();
        syncData.Flush();
        return false;
    }

    public CoroutineHandle? ShowReturnAnnouncement() => updateMgr.StartSequence(DoShow());

    /// <summary>Without the announcement the wheel comes by itself.</summary>
    private IEnumerator DoShow()
    {
        yield return 1f;
        // Whoever has gone on is reminded on the next map.
        if (!HomeMap.IsFree)
            yield break;
        var id = syncData.GetWheelV2ProgressionState() == PremiumSpinOfferingNotShown ? "wheel_v2_golden" : "wheel_v2_spin";
        if (AnnouncementController.Inst is not { } announcements || !announcements.Exists()
            || AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(id) == null)
        {
            Services.Of<IWheelV2MainViewSpawner>().RecoverWheelV2Session();
            yield break;
        }
        var campaigns = DIPSCampaignPlayerData.Inst;
        announcements.ShowAnnouncementById(id, campaigns.GetByCampaignId(id) ?? campaigns.CreateCampaign(id),
            showErrorPopupOnTimeout: true, triggerType: DIPSTriggerType.INVALID);
    }
}
