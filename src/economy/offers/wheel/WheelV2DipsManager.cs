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
    private const string AnnouncementId = "wheel_v2_spin";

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
    private static IEnumerator DoShow()
    {
        yield return 1f;
        if (AnnouncementController.Inst is not { } announcements || !announcements.Exists()
            || AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(AnnouncementId) == null)
        {
            Services.Of<IWheelV2MainViewSpawner>().RecoverWheelV2Session();
            yield break;
        }
        var campaigns = DIPSCampaignPlayerData.Inst;
        announcements.ShowAnnouncementById(AnnouncementId, campaigns.GetByCampaignId(AnnouncementId) ?? campaigns.CreateCampaign(AnnouncementId),
            showErrorPopupOnTimeout: true, triggerType: DIPSTriggerType.INVALID);
    }
}
