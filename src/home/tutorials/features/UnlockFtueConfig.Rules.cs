/// <summary>
/// Features open by levels of the main track. All levels are asked of the features themselves at each question; the defaults serve while a
/// feature has no configuration.
/// </summary>
public partial class UnlockFtueConfig
{
    public int GetClubsUnlockLevel => ClubsCfg.Inst?.LevelRequiredToHaveClubFeature ?? defaultClubsUnlockLevel;

    public int GetQuestsUnlockLevel => GoalDataDB.Inst?.FeatureLevelRequirement ?? defaultQuestsUnlockLevel;

    public int GetLBUnlockLevel => LeaderboardV2EventDB.Inst?.LeaderboardAvailableLevel + 1 ?? defaultLBUnlockLevel;

    public int GetFriendCenterUnlockLevel => FriendCenterFeatureConfig.Inst?.GetUnlockLevel() ?? defaultFriendCenterUnlockLevel;

    public int GetStarBonusUnlockLevel => StarRewardsDBCfg.Inst?.GetRequiredLevelForFtueUnlockSequence() ?? defaultStarBonusUnlockLevel;

    public int GetAnimalSanctuaryUnlockLevel => Locator.Inst.GetRequiredService<IAnimalSanctuaryCfgDbWrapper>().FeatureLevelRequirement();

    private static int UnlockedLevel => Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) ?? 0;

    private static bool IsFriendCenterShown => FriendCenterFeatureConfig.Inst is { } friends && friends.ShouldShowUI();

    public bool IsActive => isFtueFeatureActive && UnlockedLevel >= firstLevelOfFtues;

    /// <summary>True while the feature is locked, so that its button explains it instead of opening it.</summary>
    public bool ShouldShowFtueForType(FtueType type) => IsActive && ShouldShowFtueForTrackOneAndBeyond(type);

    public bool ShouldShowFtueForTrackOneAndBeyond(FtueType type) => type switch
    {
        FtueType.FTUE_CLUBS => UnlockedLevel < GetClubsUnlockLevel,
        FtueType.FTUE_QUESTS => UnlockedLevel < GetQuestsUnlockLevel,
        FtueType.FTUE_LB => UnlockedLevel < GetLBUnlockLevel,
        FtueType.FTUE_FRIEND_CENTER => UnlockedLevel < GetFriendCenterUnlockLevel
            && (LorvaneOnboardingConfig.IsNewOnboardingPath() || IsFriendCenterShown),
        _ => false,
    };

    /// <summary>The feature that the last level has unlocked, which the map celebrates.</summary>
    public static FtueType OfLastLevel => Inst?.CheckAndGetUnlockSequenceType(LorvaneLoadPlayfield.Inst.OrNull()?.prevUnlockedLevel ?? -1) ?? FtueType.NONE;

    /// <summary>What the level just played has opened.</summary>
    /// <param name="prevUnlockedLevel">The highest open level before it, −1 if there is none.</param>
    public FtueType CheckAndGetUnlockSequenceType(int prevUnlockedLevel) => CheckAndGetUnlockSequenceTypeForTrackOneAndBeyond(prevUnlockedLevel);

    public FtueType CheckAndGetUnlockSequenceTypeForTrackOneAndBeyond(int prevUnlockedLevel)
    {
        if (prevUnlockedLevel < 0)
            return FtueType.NONE;
        var isNewPath = LorvaneOnboardingConfig.IsNewOnboardingPath();
        // Several levels at once celebrate nothing.
        int? level = UnlockedLevel is var now && now - prevUnlockedLevel == 1 ? now : null;
        if (level != null)
        {
            if (IsActive && FeatureOpenedBy(level.Value, isNewPath) is not FtueType.NONE and var feature)
                return feature;
            if (level == GetStarBonusUnlockLevel && IsStarBonusNews())
                return FtueType.FTUE_STAR_BONUS;
        }
        return !isNewPath && IsPiggyBankNews() ? FtueType.FTUE_PIGGY_BANK : FtueType.NONE;
    }

    private FtueType FeatureOpenedBy(int level, bool isNewPath)
    {
        var events = Locator.Inst.GetRequiredService<IEventHubFeatureConfig>();
        if (level == GetClubsUnlockLevel)
            return FtueType.FTUE_CLUBS;
        if (level == GetQuestsUnlockLevel && (isNewPath || events.IsEnabled()))
            return isNewPath ? FtueType.FTUE_QUESTS : FtueType.FTUE_EVENTS_WITH_QUESTS;
        if (level == GetLBUnlockLevel)
            return FtueType.FTUE_LB;
        if (level == GetFriendCenterUnlockLevel && (isNewPath || IsFriendCenterShown && FriendCenterFeatureConfig.Inst!.useFtueImprovements))
            return FtueType.FTUE_FRIEND_CENTER;
        if (level == events.GetUnlockLevel() && events.IsEnabled() && (isNewPath || events.ShouldShowUnlockFtue()))
            return FtueType.FTUE_EVENT_CENTER;
        return level == GetAnimalSanctuaryUnlockLevel ? FtueType.FTUE_ANIMAL_SANCTUARY : FtueType.NONE;
    }

    private static bool IsStarBonusNews() => StarRewardsDBCfg.Inst is { ftueVersion: 2 } stars && stars.IsFeatureEnabledAndReadyToUse()
        && !Locator.Inst.GetRequiredService<IFtueDataMgr>().IsFtueAlreadyShown(STAR_BONUS_UNLOCK_FTUE_KEY);

    private static bool IsPiggyBankNews()
    {
        var bank = new PiggyBankFeatureConfigWrapper();
        return bank.IsPiggyBankActiveOrTryStartingANewOne()
            && (bank.IsPiggyBankFree() || bank.IsFtueEnabled() && !PiggyBankSyncNamespace.Inst.HasSeenThreePanelFtue);
    }
}
