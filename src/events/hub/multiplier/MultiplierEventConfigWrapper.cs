public sealed partial class MultiplierEventConfigWrapper(IEventHubFeatureConfig eventHubConfig, ILorvaneApp app, IPlayerInfoUtil playerInfoUtil,
    IPlayfieldDataDB playfieldDataDB, ICurrentTimeService currentTimeService, IMultiplierEventEndOfMainProgressLevelSelectorService levelSelector,
    IGameModeManager gameModeManager, IProgressionRide progressionRide, IClubsCachedDataCenter clubsCachedDataCenter)
    : LiveOpsScriptableObjectConfigWrapper<MultiplierEventConfig>, IMultiplierEventConfig
{
    public string ProgressionRideId => "multiplier_event";

    protected override MultiplierEventConfig? GlobalConfigObject => LorvaneGlobals.Inst?.multiplierEventCfg;

    private MultiplierEventConfig? Enabled => IsEnabled() ? GlobalConfigObject : null;

    public bool IsEnabled() => IsLoaded(true) && GlobalConfigObject!.isEnabled && eventHubConfig.IsEnabled()
        && IsWithin(GlobalConfigObject, app.GetFirstUnbeatenTrackAndLevel());

    /// <summary>The end itself still counts.</summary>
    public bool IsEventActive() =>
        // Asked for late: who decides about the first event needs this service himself.
        !Locator.Inst.GetRequiredService<IEventHubCardCreatorForIntroEvent>().HasAnyActiveIntroEventToCompleteForNewOnboarding()
        && HasEndDate() && currentTimeService.Now <= GetEndDate();

    public bool HasEndDate() => Enabled is { endDate.Length: > 0 };

    public DateTime GetEndDate() => HasEndDate() ? TimeUtils.GetDateTimeFromString(GlobalConfigObject!.endDate).ToUniversalTime() : default;

    public MultiplierEventType GetEventType() =>
        IsEventActive() && Enum.TryParse<MultiplierEventType>(GlobalConfigObject!.eventType, true, out var type) ? type : MultiplierEventType.NONE;

    public bool IsClubEvent() => GetEventType() == MultiplierEventType.CLUB_POINTS;

    public float GetEventMultiplier() => IsEventActive() ? GlobalConfigObject!.eventMultiplier : 1;

    public void CalculateMultiplierBonusAmounts(int preMultiplierTotal, out int multiplierBonus, out int postMultiplierTotal)
    {
        postMultiplierTotal = (int)(GetEventMultiplier() * preMultiplierTotal);
        multiplierBonus = postMultiplierTotal - preMultiplierTotal;
    }

    public int CalculateMultiplierBonusAmounts(int preMultiplierTotal)
    {
        CalculateMultiplierBonusAmounts(preMultiplierTotal, out var bonus, out _);
        return bonus;
    }

    public string GetImageUrlDefault() => Enabled?.imageUrlDefault ?? "";

    public string GetImageUrlEndOfWorld() => Enabled?.imageUrlEndOfWorld ?? "";

    public string GetAnnouncementIdEndOfWorld() => Enabled?.announcementIdEndOfWorld ?? "";

    public void StartRide() => progressionRide.StartRide(this);

    public bool IsAllowedOnRide() => IsEventActive();

    public TrackAndLevel? GetNextTrackAndLevel() => levelSelector.GetRandomTrackAndLevel();

    /// <summary>The highest level doesn't belong to it any more.</summary>
    private static bool IsWithin(MultiplierEventConfig config, TrackAndLevel next)
    {
        var place = (next.trackId, next.level);
        return place.CompareTo((config.minTrack, config.minLevel)) >= 0
            && (config is { maxTrack: 0, maxLevel: 0 } || place.CompareTo((config.maxTrack, config.maxLevel)) < 0);
    }
}
