namespace SideloadConditions;

// One for each feature that knows ahead when it opens.

public sealed class PiggyBankEnabled : Condition
{
    public override bool Value => CheckFeature<IPiggyBankFeatureConfig>();
}

public sealed class FriendCenterEnabled : Condition
{
    public override bool Value => CheckFeature<IFriendCenterFeatureConfig>();
}

public class SeasonalEventActive : Condition
{
    public override bool Value => CheckFeature<ISeasonalEventConfig>();
}

public sealed class EventSeasonActive : SeasonalEventActive
{
    public string themeID = "";

    public override bool Value => base.Value && Services.Of<ISeasonalEventConfig>().GetCurrentThemeIDs()?.Contains(themeID) == true;
}

public sealed class EventHubEnabled : Condition
{
    public override bool Value => CheckFeature<IEventHubFeatureConfig>();
}

public sealed class CanDownloadEndOfWorld : Condition
{
    public override bool Value => CheckFeature<IEndOfWorldManager>();
}

public sealed class DadideZevuzEnabled : Condition
{
    public override bool Value => CheckFeature<IDadideZevuzConfigWrapper>();
}

public sealed class MokuBarEnabled : Condition
{
    public override bool Value => CheckFeature<IMokuBarConfigWrapper>();
}

public sealed class AnimalSanctuaryEnabled : Condition
{
    public override bool Value => CheckFeature<IAnimalSanctuaryCfgDbWrapper>();
}

public sealed class VidoruvurevEnabled : Condition
{
    public override bool Value => CheckFeature<IVidoruvurevDbWrapper>();
}

public sealed class PowerStreakEnabled : Condition
{
    public override bool Value => CheckFeature<IEventHubFeatureConfig>() && Services.Of<IEventHubFeatureConfig>().IsPowerStreakEventEnabled();
}

public sealed class BetUpV2Enabled : Condition
{
    public override bool Value => CheckFeature(Locator.Inst.GetService<IBetUpService>()?.GetBetUpV2());
}

public sealed class WheelV2Enabled : Condition
{
    public override bool Value => AfterBarrier && Services.Of<IWheelV2ConfigWrapper>().IsFeatureFlagEnabled();
}

public sealed class FriendReferralEnabled : Condition
{
    public override bool Value => AfterBarrier && Services.Of<IFriendReferralConfigWrapper>().IsFeatureFlagEnabled();
}

public sealed class BouncyChestEnabled : Condition
{
    public override bool Value => AfterBarrier && Services.Of<IBouncyChestManager>().IsBouncyChestOfferEligible();
}

public sealed class ShopV3Enabled : Condition
{
    public override bool Value => ShopV3ConfigDB.Inst.isFeatureActive;
}

public sealed class TreasureShrineEnabled : Condition
{
    public override bool Value => TreasureShrineCfgDB.Inst is { TREASURE_SHRINE_ENABLED: true }
        && LorvaneOnboardingConfig.Inst?.CanShowTreasureShrineOnFreeCoinsUI() == true;
}

public sealed class QuestsAvailable : Condition
{
    public override bool Value => GoalDataDB.Inst is { } quests
        && (quests.DAILY_QUESTS_ENABLED && IsNearLevelOfMap(quests.FeatureLevelRequirement) || quests.CLUB_QUESTS_ENABLED && CQV2Manager.Inst.IsEligible());
}

public sealed class PortraitsEnabled : Condition
{
    public override bool Value => CollectionDataDB.Inst is { PORTRAIT_COLLECTION_ENABLED: true } collections
        && IsNearLevelOfMap(collections.PORTRAIT_COLLECTION_NOTIFY_LEVEL);
}

/// <summary>Who has never paid, or not for long.</summary>
public sealed class CanShowInterstitials : Condition
{
    private const int Level = 10;

    public override bool Value => IsNearLevelOfMap(Level) && !PlayerPurchaseInfo.Inst.IsPayer(true)
        || AdVideo.Inst.NoAnalytics_IsStalePayerKnown(out var isStale) && isStale;
}
