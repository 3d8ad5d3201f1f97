namespace SideloadConditions;

public class CanBeInClub : Condition
{
    public override bool Value => ClubsCfg.Inst is { } clubs && IsNearLevelOfMap(clubs.LevelRequiredToHaveClubFeature);
}

public sealed class CanMakeClub : Condition
{
    public override bool Value => ClubsCfg.Inst is { } clubs && IsNearLevelOfMap(clubs.levelRequiredToCreateClub);
}

/// <summary>One of the two ways into a club.</summary>
public sealed class ClubEntryEnabled : CanBeInClub
{
    public bool v2;

    public override bool Value => base.Value && ClubsCfg.Inst is { useClubEntryV2LiveOpsSet: true } clubs && clubs.useClubEntryV2 == v2;
}

public sealed class HasClubLeagues : CanBeInClub
{
    public override bool Value => base.Value && ClubLeaguesFeatureConfig.AreLeaguesOn;
}

public sealed class HasClubLeaderboard : CanBeInClub
{
    public override bool Value => base.Value && ClubLeaderboardManager.IsClubLeaderboardAvailable;
}

public sealed class ClubCompetitionEnabled : CanBeInClub
{
    public override bool Value => base.Value && AfterBarrier && Services.Of<IClubCompetition_CfgDB_Wrapper>().FeatureEnabled();
}

public sealed class ClubRaceAvailable : CanBeInClub
{
    public override bool Value => base.Value && AfterBarrier && Services.Of<IClubRace_CfgDB_Wrapper>().FeatureEnabled();
}

public sealed class ClubSeasonalEventEnabled : CanBeInClub
{
    public override bool Value => base.Value && CheckFeature<IClubSeasonalEventDB>();
}

public sealed class ClubHomeRefresh : Condition
{
    public override bool Value => ClubsCfg.Inst is { clubsVersion: ClubsVersion.V2 };
}

public sealed class GiftShopEnabled : Condition
{
    public override bool Value => GiftShopDBCfg.Inst is { GIFTSHOP_FEATURE_ON: true } && ClubsCachedDataCenter.Inst.MyClubId is { Length: > 0 };
}

public sealed class ClubGiftShopPurchasePopupEnabled : Condition
{
    public override bool Value => Services.Of<IClubGiftShopPurchasePopupConfigWrapper>().IsFeatureFlagEnabled;
}
