public partial class DIPSCampaign
{
    /// <summary>The dearest purchase so far, in cents, for conditions. Nobody has bought anything at 0.</summary>
    public static int dips_max_cents => ReflectionUtil.Globals.TryGetValue("dips_max_cents", out var cents) && cents is int known ? known : 0;

    private AnnouncementCfg? OwnAnnouncement => AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(campaignId);

    /// <summary>Some offers end at a date rather than after a time.</summary>
    public int GetDurationInSeconds()
    {
        try
        {
            // An offer that stands for a time isn't sold longer than its announcement says.
            if (!DoesUseEndDateTimeForDuration())
                return duration > 0 && OwnAnnouncement?.GetEndDateTime() - CurrentTime.NowUTC() is { } rest
                    ? (int)Math.Clamp(rest.TotalSeconds, 0, duration) : duration;
        }
        catch (Exception exception)
        {
            HOKU.Error("Error in GetDurationInSeconds.DoesUseEndDateTimeForDuration", HOKU.Topic.DIPS, exception);
            return duration;
        }
        try
        {
            return OwnAnnouncement?.GetEndDateTime() - CurrentTime.NowUTC() is { Ticks: > 0 } left ? (int)left.TotalSeconds : duration;
        }
        catch (Exception exception)
        {
            HOKU.Error("Error in GetDurationInSeconds.GetDurationFromEndDateTime", HOKU.Topic.DIPS, exception);
            return duration;
        }
    }

    /// <summary>What the campaign sells. The place to look in is that of the normal pop-up in both cases.</summary>
    public IDIPSPopupConfig? GetPopupCfg(bool isActivationCapped)
    {
        var id = isActivationCapped ? activationMaxedPopupId : popupId;
        if (popupType == DIPSPopupType.ANNOUNCEMENT)
            return AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(id);
        if (popupType != DIPSPopupType.THREE_OFFERS)
            return null;
        if (id == "")
        {
            HOKU.Warn("DIPSCampaign.GetPopupCfg is pointing to empty threeOffersPopupId", HOKU.Topic.DIPS);
            id = popupId;
        }
        return ThreeOffersPopupCfgs.Inst.GetPopupCfgById(id);
    }

    public bool ShouldShowNewsForInbox() => showInInbox && !LorvaneOnboardingConfig.IsActiveNewIntroIsland()
        && Locator.Inst.GetRequiredService<IDipsEligibilityCheck>().CheckEligible(this, "", DipsEligibilityMode.Inbox, true, DIPSTriggerType.NONE, false)
            == DipsEligibility.Eligible
        && DIPSCampaignPlayerData.Inst.GetByCampaignId(campaignId)?.GetNumActivations() >= minViewsBeforeInbox;

    public bool IsForStoreType(ShopMainStore.EStoreType storeType) => popupType == DIPSPopupType.ANNOUNCEMENT && OwnAnnouncement is { } announcement
        ? announcement.IsForStoreType(storeType)
        : ShopMainStore.IsDefaultStoreType(storeType);

    public bool HasMaxedOutButtonClicks(IDIPSCampaignInstanceData? instance) => maxButtonClicks >= 1 && instance?.GetNumButtonClicks() >= maxButtonClicks;

    private bool DoesUseEndDateTimeForDuration() => OwnAnnouncement is { } offer && (offer.IsWaterfallOffer() || offer.IsDripOffer()
        || offer.IsEndlessOffer() || offer.IsBouncyChestOffer() || offer.IsBogoOfferWithoutDuration(
            Locator.Inst.GetRequiredService<IDipsCampaignDataService>().TryGetDipsCampaignInstanceData(campaignId)));
}
