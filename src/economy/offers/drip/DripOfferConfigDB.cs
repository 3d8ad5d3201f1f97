/// <summary>The daily offers as they are configured. Nothing before the live configuration has been applied.</summary>
public interface IDripOfferConfigDB
{
    bool IsFeatureEnabled();

    IDripOffer? TryGetDripOffer(string? dripOfferId, bool reportConfigNotFound);

    void ClearCache();
}

public interface IDripOfferConfigAccess
{
    DripOfferConfig? TryGetDripOfferConfig(IDripOfferConfigDBSO db, string dripOfferId, bool reportNotFound);
}

public interface IDripOfferMilestoneConfigAccess
{
    DripOfferMilestoneConfig[] TryGetMilestoneConfigs(IDripOfferConfigDBSO db, string dripOfferId, bool reportConfigNotFound);
}

public interface IDripOfferConfigValidator
{
    bool IsValid(DripOfferConfig config);

    bool IsValid(DripOfferMilestoneConfig config);

    void ClearCache();
}

public sealed class DripOfferConfigValidator(IRewardCfgDB rewardCfgDB) : OfferConfigValidator(HOKU.Topic.DRIP_OFFER), IDripOfferConfigValidator
{
    public bool IsValid(DripOfferConfig config) => Passes(config,
        Has(config.id, "DripOfferConfig Missing Id"),
        new(() => config.cooldownInHours >= 1, "DripOfferConfig Id = [info1] : CooldownInHours = [info2] must be greater than 0", config.id,
            $"{config.cooldownInHours}"),
        new(() => config.maxMissedDaysCount >= 0, "DripOfferConfig Id = [info1] : MaxMissedDaysCount = [info2] must be at least 0", config.id,
            $"{config.maxMissedDaysCount}"),
        Has(config.specialOfferGroupId, "DripOfferConfig Id = [info1] : Missing SpecialOfferGroupId", config.id));

    public bool IsValid(DripOfferMilestoneConfig config) => Passes(config,
        Has(config.id, "DripOfferMilestoneConfig Missing Id"),
        Has(config.parentId, "DripOfferMilestoneConfig Id = [info1] : Missing ParentId", config.id),
        Has(config.rewardId, "DripOfferMilestoneConfig Id = [info1] : Missing RewardId", config.id),
        new(() => rewardCfgDB.GetIRewards(config.RewardId, false).Count > 0, "DripOfferMilestoneConfig Id = [info1] : Invalid RewardId [info2]", config.id,
            config.RewardId));
}

public sealed class DripOfferConfigAccess(IDripOfferConfigValidator validator) : IDripOfferConfigAccess
{
    /// <summary>The home screen asks for the running offer every second.</summary>
    private readonly HashSet<string> reported = [];

    public DripOfferConfig? TryGetDripOfferConfig(IDripOfferConfigDBSO db, string dripOfferId, bool reportNotFound)
    {
        if (string.IsNullOrWhiteSpace(dripOfferId))
            return null;
        var found = Array.Find(db.DripOfferConfigs, config => config != null && validator.IsValid(config) && config.id == dripOfferId);
        if (found == null && reportNotFound && reported.Add(dripOfferId))
            HOKU.Error("DripOfferConfigAccess.TryGetDripOfferConfig could not find valid config for dripOfferId = [info1]", HOKU.Topic.DRIP_OFFER, dripOfferId);
        return found;
    }
}

public sealed class DripOfferMilestoneConfigAccess(IDripOfferConfigValidator validator) : IDripOfferMilestoneConfigAccess
{
    public DripOfferMilestoneConfig[] TryGetMilestoneConfigs(IDripOfferConfigDBSO db, string dripOfferId, bool reportConfigNotFound)
    {
        var found = Array.FindAll(db.DripOfferMilestoneConfigs, config => config != null && validator.IsValid(config) && config.parentId == dripOfferId);
        if (found.Length == 0 && reportConfigNotFound)
            HOKU.Error("DripOfferMilestoneConfigAccess.TryGetMilestoneConfigs could not find any valid milestone configs for dripOfferId = [info1]",
                HOKU.Topic.DRIP_OFFER, dripOfferId);
        return found;
    }
}

public sealed class DripOfferConfigDbWrapper(IDripOfferConfigAccess offers, IDripOfferMilestoneConfigAccess milestones, IDripOfferConfigValidator validator)
    : LiveOpsScriptableObjectConfigWrapper<IDripOfferConfigDBSO>, IDripOfferConfigDB
{
    private readonly DripOfferConfigDbCache cache = new();

    protected override IDripOfferConfigDBSO GlobalConfigObject => cache;

    public bool IsFeatureEnabled() => cache.IsEnabled;

    public IDripOffer? TryGetDripOffer(string? dripOfferId, bool reportConfigNotFound) =>
        IsLoaded(true) && cache.IsEnabled && !string.IsNullOrWhiteSpace(dripOfferId)
        && offers.TryGetDripOfferConfig(cache, dripOfferId, reportConfigNotFound) is { } offer
        && milestones.TryGetMilestoneConfigs(cache, offer.id, reportConfigNotFound) is { Length: > 0 } prizes
            ? new DripOffer(offer, prizes)
            : null;

    public void ClearCache()
    {
        cache.ClearCache();
        validator.ClearCache();
    }
}

/// <summary>Paid once; the purchase brings the first prize, and each day another one.</summary>
public interface IDripOffer
{
    DripOfferConfig Config { get; }

    int MilestoneConfigsCount { get; }

    DripOfferMilestoneConfig? TryGetMilestoneConfig(int index);
}

/// <inheritdoc/>
public sealed class DripOffer(DripOfferConfig dripOfferConfig, DripOfferMilestoneConfig[] dripOfferMilestoneConfigs) : IDripOffer
{
    public DripOfferConfig Config => dripOfferConfig;

    public int MilestoneConfigsCount => dripOfferMilestoneConfigs.Length;

    public DripOfferMilestoneConfig? TryGetMilestoneConfig(int index)
    {
        if (index < dripOfferMilestoneConfigs.Length)
            return dripOfferMilestoneConfigs[index];
        HOKU.Error("DripOffer::TryGetMilestoneConfig - index >= length! dripOfferConfig.Id = [info1], index = [info2], dripOfferMilestoneConfigs.Length = [info3]",
            HOKU.Topic.DRIP_OFFER, dripOfferConfig.id, $"{index}", $"{dripOfferMilestoneConfigs.Length}");
        return null;
    }
}
