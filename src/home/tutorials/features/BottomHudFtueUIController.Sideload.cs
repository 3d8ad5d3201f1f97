/*
 * Decides which introductions get their pictures from an asset config, and fetches them.
 * ShouldSideloadFtue asks the feature's own config whether it is on; if so, DoTrySideloadFtue
 * waits for the asset and fills the same fields that the built-in setup fills. CheckLevel is the
 * level test for quests and can also be called from elsewhere.
 */
using System.Collections;

/// <summary>The introductions that belong to features which may be off: their pictures are loaded only where the feature is on.</summary>
public partial class BottomHudFtueUIController
{
    private const float DOWNLOAD_TIMEOUT = 20;
    private const int QuestsBuffer = 2;

    /// <summary>
    /// A false answer sends the type to TrySetupInBuildFtue, which knows none of the types named
    /// here and so reports an error.
    /// </summary>
    private static bool ShouldSideloadFtue(FtueType type) => type switch
    {
        FtueType.FTUE_CLUBS or FtueType.FTUE_END_OF_WORLD => true,
        FtueType.FTUE_QUESTS => AreQuestsOn(),
        FtueType.FTUE_FRIEND_CENTER or FtueType.FTUE_FRIEND_CENTER_CHALLENGE => The<IFriendCenterRelay_CfgDB_Wrapper>().IsFeatureEnabled(),
        FtueType.FTUE_PIGGY_BANK => The<IPiggyBankFeatureConfig>().IsPiggyBankActiveOrTryStartingANewOne(),
        FtueType.FTUE_EVENT_CENTER or FtueType.FTUE_BINGO or FtueType.FTUE_BINGOV2 => The<IEventHubFeatureConfig>().IsEnabled(),
        FtueType.FTUE_CSE => The<IClubSeasonalEventDB>().IsFeatureEnabled(),
        FtueType.FTUE_BETUPV2 => The<IBetUpV2CfgDBWrapper>().IsEnabled,
        FtueType.FTUE_STREAK_MANIA => The<IDadideZevuzConfigWrapper>().IsFeatureFlagEnabled(),
        FtueType.FTUE_MOKU_BAR => The<IMokuBarConfigWrapper>().IsFeatureFlagEnabled(),
        FtueType.FTUE_CLUB_RACE => The<IClubRace_CfgDB_Wrapper>().FeatureEnabled(),
        FtueType.FTUE_VIDORUVUREV => The<IVidoruvurevDbWrapper>().IsFeatureEnabled(),
        FtueType.FTUE_FRIEND_REFERRAL => The<IFriendReferralConfigWrapper>().IsFeatureFlagEnabled(),
        FtueType.FTUE_ANIMAL_SANCTUARY_XP or FtueType.FTUE_ANIMAL_SANCTUARY_PAWS or FtueType.FTUE_ANIMAL_SANCTUARY_MAP
            or FtueType.FTUE_ANIMAL_SANCTUARY_HABITAT => The<IAnimalSanctuaryCfgDbWrapper>().FeatureEnabled(),
        FtueType.FTUE_CLUBS_PERKS => ClubsCfg.Inst is { } clubs
            && IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum < clubs.LevelRequiredToHaveClubFeature,
        FtueType.FTUE_CLUB_RACE_ATTACK or FtueType.FTUE_CLUB_RACE_REPAIR_GAME or FtueType.FTUE_CLUB_RACE_ATTACK_GAME =>
            The<IClubRaceSolitaireGameUIManager>().AttackAndRepairFeaturesEnabled(),
        FtueType.FTUE_CLUB_RACE_SHIELD_GAME => The<IClubRaceSolitaireGameUIManager>().CanPlayTravelOrShieldGames(),
        FtueType.FTUE_CLUB_HOME_REFRESH => ClubsCfg.Inst is { clubsVersion: ClubsVersion.V2 },
        _ => false,
    };

    /// <summary>True for players who will reach the level soon, or have: so many levels before it.</summary>
    public static bool CheckLevel(int featureLevel, int track, int buffer)
    {
        // The highest level that is still too early. A feature at level 10 with a buffer of 2
        // gives 7, so players qualify from level 8 on.
        var before = featureLevel - buffer - 1;
        var player = PlayerData.GetPlayerData();
        var reached = player.GetHighestLevelReachedOnTrack(track, true);
        if (reached >= 1)
            return reached > before;
        // Nothing is reached on this track yet. If the threshold is 0 or more, the player would
        // need a level of this track, so the answer is no. Only a negative one reaches back into
        // the track before.
        if (before >= 0 || !PlayfieldDataDB.IsMapTrack(track) || track is PlayfieldDataDB.MAIN_TRACK_ID or PlayfieldDataDB.ONBOARDING_TRACK_ID)
            return false;
        // The levels before the track's first one lie on the track before it.
        var previous = PlayfieldDataDB.GetPreviousMapTrackId(track);
        // Say the feature is at level 1 with a buffer of 2, so before is -2. A player at level 50
        // of the previous track is tested with level 52: if no island there goes that far, the end
        // is near enough and the answer is yes.
        var reachedThere = player.GetHighestLevelReachedOnTrack(previous, true);
        return reachedThere >= 1 && IslandManager.Inst is { } islands && islands.Exists()
            && islands.GetIslandInfoThroughLevelNum(previous, reachedThere - before, true) == null;
    }

    private static T The<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    /// <summary>
    /// Either kind of quest is enough: daily ones need the level, club ones only the manager's
    /// consent. Without goal data both count as off.
    /// </summary>
    private static bool AreQuestsOn() => GoalDataDB.Inst is { } goals
        && (goals.DAILY_QUESTS_ENABLED && CheckLevel(goals.FeatureLevelRequirement, PlayfieldDataDB.MAIN_TRACK_ID, QuestsBuffer)
            || goals.CLUB_QUESTS_ENABLED && The<ICQV2Manager>().IsEligible());

    /// <summary>
    /// Zero means that no level is named: the analytics then leave out "locked". It is also the
    /// answer when the unlock config is missing.
    /// </summary>
    private static int GetLevelToBeatToUnlock(FtueType type) => UnlockFtueConfig.Inst is not { } levels ? 0 : type switch
    {
        FtueType.FTUE_CLUBS => levels.GetClubsUnlockLevel - 1,
        FtueType.FTUE_QUESTS => levels.GetQuestsUnlockLevel - 1,
        FtueType.FTUE_FRIEND_CENTER or FtueType.FTUE_FRIEND_CENTER_CHALLENGE => levels.GetFriendCenterUnlockLevel - 1,
        _ => 0,
    };

    /// <summary>
    /// The config that is found also decides about the banner, in place of the caller's showBanner.
    /// </summary>
    private IEnumerator DoTrySideloadFtue(FtueType type)
    {
        FtueThreePanelAssetConfig? found = null;
        // The condition does the loading as well as the test, and found keeps its last result. A
        // missing assetConfigDb looks like an asset that hasn't arrived.
        yield return FtueDownload.Wait(() => (found = assetConfigDb.OrNull()?.LoadAndGetAssetConfigByFtueType(type)) != null, DOWNLOAD_TIMEOUT,
            "BottomHudFtueUIController.DoInitializeFtueAndShow() - Failed to sideload FTUE {info1}", type);
        // The picture array stays empty, and from that the caller knows that the load failed.
        if (found == null)
            yield break;
        (_images, _keys, _ftueLabel, action) = (found.Panels, found.LocalizedKeys, found.Label, found.Action);
        (_checkToShowBanner, _levelToBeatToUnlock) = (found.CheckToShowBanner, GetLevelToBeatToUnlock(type));
    }
}
