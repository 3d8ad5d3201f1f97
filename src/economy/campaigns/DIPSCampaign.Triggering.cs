using System.Collections;

public partial class DIPSCampaign
{
    /// <summary>A pop-up that failed still gives its caller a handle.</summary>
    public static bool DoNotNullDipsHandleOnAnnouncementFailure;

    public bool HasTriggerType(DIPSTriggerType triggerType) => triggers?.Contains(triggerType) == true;

    public bool HasACampaignGroup() => campaignGroup != "";

    public bool HasACampaignId() => campaignId != "";

    public static bool DoesTriggerSetLastActivationTime(DIPSTriggerType triggerType) => triggerType != DIPSTriggerType.END_OF_WORLD_REVOKED;

    /// <summary>A campaign without a value answers every value, and a trigger without one fires every campaign of its type.</summary>
    public bool IsValidTriggerType(DIPSTriggerType triggerType, string? triggeredValue, DIPSCampaignTriggerValueOptions? triggerValueOptions) =>
        HasTriggerType(triggerType) && (triggerValue == "" || string.IsNullOrEmpty(triggeredValue) || triggerValueOptions?.matchType switch
        {
            null or DIPSCampaignTriggerValueMatchType.DefaultExactMatch => triggeredValue == triggerValue,
            DIPSCampaignTriggerValueMatchType.TriggeredValueContainsTriggerValue => triggeredValue.Contains(triggerValue),
            _ => true,
        });

    public DipsHandle? Trigger(DIPSTriggerType triggerType, string triggeredValue, string customCampaignId, bool ignoredGlobalCooldown,
        DIPSCampaignTriggerValueOptions? triggerValueOptions) => !IsValidTriggerType(triggerType, triggeredValue, triggerValueOptions)
        ? null
        : Locator.Inst.GetRequiredService<IDipsEligibilityCheck>().CheckEligible(this, customCampaignId, DipsEligibilityMode.Normal, true, triggerType, false) switch
        {
            DipsEligibility.Eligible => TriggerPopup(triggerType, false, false, true),
            DipsEligibility.EligibleForActivationMaxed => TriggerPopup(triggerType, true, false, true),
            DipsEligibility.EligibleForCooldownActive => TriggerPopup(triggerType, false, true, true),
            DipsEligibility.NotDownloaded when IsOfMap(triggerType)
                || triggerType is DIPSTriggerType.DEEPLINK or DIPSTriggerType.CLUB_MAIN or DIPSTriggerType.ON_SYNC_PLAYER =>
                WaitForDownload(triggerType, triggeredValue, customCampaignId, ignoredGlobalCooldown),
            _ => null,
        };

    /// <summary>Opens the pop-up whoever it is for, and keeps count.</summary>
    public DipsHandle? TriggerPopup(DIPSTriggerType triggerType, bool useActivationCap, bool useCooldownActive, bool restartOfferTimer)
    {
        var data = DIPSCampaignPlayerData.Inst;
        var known = data.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId);
        var instance = known ?? data.CreateCampaign(campaignId);
        SendTriggered(instance, triggerType);
        var isQuest = triggerType == DIPSTriggerType.DEEPLINK_QUEST;
        var isPlain = !useActivationCap && !useCooldownActive;
        if (isQuest ? isPlain : known == null || triggerType != DIPSTriggerType.PURCHASE_RECOVERY)
            instance.IntializeCampaignInstance(GetDurationInSeconds(), useActivationCap, isQuest || restartOfferTimer);
        DipsHandle? handle = new() { campaignId = campaignId };
        var (kind, id) = useActivationCap ? (activationMaxedPopupType, activationMaxedPopupId)
            : useCooldownActive ? (cooldownActivePopupType, cooldownActivePopupId)
            : (popupType, popupId);
        ProcessPopupType(instance, triggerType, handle, kind, id, useActivationCap, succeeded =>
        {
            if (succeeded && (!isQuest || isPlain))
                CountActivation(instance, triggerType);
            else if (!succeeded && !isQuest)
            {
                instance.ResetOfferOverTime();
                if (!DoNotNullDipsHandleOnAnnouncementFailure)
                    handle = null;
                HOKU.Error("DIPSCampaign => TriggerPopup => dips popup failed for campaign", HOKU.Topic.DIPS, campaignId);
            }
            data.Flush();
        });
        return handle;
    }

    private static void CountActivation(DIPSCampaignInstanceData instance, DIPSTriggerType triggerType)
    {
        if (DoesTriggerSetLastActivationTime(triggerType))
            DIPSCampaignPlayerData.Inst.lastCampaignActivationTime.Data = CurrentTime.CurrentSecond;
        instance.IncrementCampaignActivations();
    }

    private DipsHandle WaitForDownload(DIPSTriggerType triggerType, string triggeredValue, string customCampaignId, bool ignoredGlobalCooldown)
    {
        var handle = new DipsHandle { campaignId = campaignId, isLoading = true };
        handle.waitForDownload = DoTriggerAfterDownload(handle, triggerType, triggeredValue, customCampaignId, ignoredGlobalCooldown);
        return handle;
    }

    /// <summary>Waits for all pictures, and gives up when one fails or the player has gone elsewhere meanwhile.</summary>
    private IEnumerator DoTriggerAfterDownload(DipsHandle downloadHandle, DIPSTriggerType triggerType, string triggeredValue, string customCampaignId,
        bool ignoredGlobalCooldown)
    {
        downloadHandle.isLoading = true;
        yield return new RunAfterCurrentCoroutine(_ => downloadHandle.isLoading = false);
        if (AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(campaignId) is not { } announcement)
            yield break;
        while (announcement.imageDownloadOrErrorCount != 0)
        {
            yield return null;
            if (announcement.imageDownloadOrErrorCount != announcement.imageDownloadCount)
                yield break;
        }
        if (!ignoredGlobalCooldown && DIPSCfg.Inst?.IsBlockedOnGlobalCooldown(out _) != false || !ZOZNetworkUtil.Inst.IsSynced || !IsStillThere(triggerType)
            || Trigger(triggerType, triggeredValue, customCampaignId, true, null) is not { } handle)
            yield break;
        handle.SetPreviousDownloadHandle(downloadHandle);
        yield return handle.coroutine;
    }

    private static bool IsStillThere(DIPSTriggerType triggerType) => triggerType == DIPSTriggerType.CLUB_MAIN
        ? ClubMainScreenController.IsShowing
        : !IsOfMap(triggerType) || HomeMap.IsShowing;

    private static bool IsOfMap(DIPSTriggerType triggerType) => triggerType is DIPSTriggerType.ISLAND_MAP_LOAD or DIPSTriggerType.AFTER_LEVEL
        or DIPSTriggerType.END_OF_WORLD_MAP_LOAD or DIPSTriggerType.END_OF_WORLD_AFTER_LEVEL;
}
