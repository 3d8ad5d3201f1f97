/// <summary>
/// Level thresholds, booster and quest tables and tutorial layouts for new players, held in one
/// data asset that is reached through Inst. Many settings come in pairs, one for the new onboarding
/// flow and one for the regular flow; CoinTutorialAmount shows the pattern by asking
/// IsActiveNewIntroIsland and returning the matching field. The interface carries the yes-or-no
/// gates to code such as StoryTipsService, which accepts a null config and takes it as no.
/// </summary>
public interface ILorvaneOnboardingConfig
{
    bool IsNewIntroIslandActive();

    bool IsNewOnboardingPathActive();

    bool ShouldHideNoEventCardForEventCenterProgressUI(int levelJustPlayed, bool firstTimeWin);

    bool ShouldHideNoEventCardForEventCenterMainUI();

    LorvaneOnboardingConfig.EventCenterUnlockGraphicType ShouldShowUnlockGraphicForEventCenterProgressUI(int levelJustPlayed,
        bool firstTimeWin);

    bool CanShowPregameStoryTipsForNewOnboarding();

    bool IsEligibleForUnpfDipOffers();

    bool IsOnboardingBonusQuest(string questId);
}

/// <summary>From which level a new player meets each thing, and the gates that follow from it.</summary>
public partial class LorvaneOnboardingConfig : DataAsset, ILorvaneOnboardingConfig
{
    public const string ONBOARDING_QUEST_SLOT_KEY = "default_slot";
    public const string GOAL_TIMESTAR_TITLE_KEY = "daily_quests_time_star_count";
    public const string GOAL_STREAKSTAR_TITLE_KEY = "daily_quests_streak_star_count_sin";
    public const int ONBOARDING_WORLDONE_QUEST_LEVEL = 13;
    /// <summary>
    /// The time star comes one level before the streak star, 4 and then 5.
    /// LorvaneResultsShowCfgForNewIntroIslands holds the same two numbers in fields of its own, so
    /// a change here does not reach the results screen's settings.
    /// </summary>
    public const int TIME_STAR_FTUE_LEVEL = 4;
    public const int STREAK_STAR_FTUE_LEVEL = 5;

    /// <summary>
    /// Levels rise with the entries, from 1 for MagicEye to 182 for ASongOfIceAndFire. The keys are
    /// the same eight as in boostersToTutorialKeyForNewOnboarding, so a booster added only here has
    /// no tutorial key.
    /// </summary>
    public Dictionary<PowerUp.PowerUpType, int> boostersToShowOnLevelForNewOnboarding = new()
    {
        [PowerUp.PowerUpType.MagicEye] = 1,
        [PowerUp.PowerUpType.SunShine] = 3,
        [PowerUp.PowerUpType.MoreTime] = 5,
        [PowerUp.PowerUpType.TouristMap] = 11,
        [PowerUp.PowerUpType.Hook] = 20,
        [PowerUp.PowerUpType.DynamiteDiffuser] = 29,
        [PowerUp.PowerUpType.WaveBreaker] = 92,
        [PowerUp.PowerUpType.ASongOfIceAndFire] = 182,
    };

    /// <summary>For everybody else. Boosters that it doesn't name are there from the start.</summary>
    public Dictionary<PowerUp.PowerUpType, int> boostersToShowOnLevelForRegularFlow = [];
    /// <summary>
    /// Look the key up here instead of building it from the enum name, because the two often
    /// differ: SunShine leads to the STREAKDOUBLER text and Hook to the SHARK one.
    /// </summary>
    public Dictionary<PowerUp.PowerUpType, string> boostersToTutorialKeyForNewOnboarding = new()
    {
        [PowerUp.PowerUpType.MagicEye] = "ONBOARDING_MAGICEYE_TUTORIAL",
        [PowerUp.PowerUpType.SunShine] = "ONBOARDING_STREAKDOUBLER_TUTORIAL",
        [PowerUp.PowerUpType.MoreTime] = "ONBOARDING_MORETIME_TUTORIAL",
        [PowerUp.PowerUpType.TouristMap] = "ONBOARDING_TRAP_TUTORIAL",
        [PowerUp.PowerUpType.Hook] = "ONBOARDING_SHARK_TUTORIAL",
        [PowerUp.PowerUpType.DynamiteDiffuser] = "ONBOARDING_BOMB_TUTORIAL",
        [PowerUp.PowerUpType.WaveBreaker] = "ONBOARDING_WAVE_TUTORIAL",
        [PowerUp.PowerUpType.ASongOfIceAndFire] = "ONBOARDING_DEFROSTER_TUTORIAL",
    };

    /// <summary>The quests of the onboarding, each with whether it shows a timer.</summary>
    public Dictionary<string, bool> onboardingQuestIdsToShowTimerMap = new()
    {
        ["quest_onboarding_wingames-1"] = true,
        ["quest_onboarding_timestar-2"] = true,
        ["quest_onboarding_streakstar-2"] = false,
        ["quest_onboarding_collectcoins"] = false,
        ["quest_onboarding_clearhearts"] = false,
        ["quest_onboarding_collectcoins-2"] = false,
    };
    /// <summary>
    /// Leads from a daily quest to the special quest that goes with it. Both keys also stand in
    /// onboardingQuestIdsToShowTimerMap, but the other four quests there have no partner, so a
    /// lookup must allow for a missing key.
    /// </summary>
    public Dictionary<string, string> onboardingDailyToSpecialQuestMap = new()
    {
        ["quest_onboarding_timestar-2"] = "quest_onboarding_change-name-1",
        ["quest_onboarding_collectcoins"] = "quest_onboarding_change-portrait-1",
    };
    /// <summary>Short tutorials that the map shows by itself, with the first open level at which each helps.</summary>
    public Dictionary<string, int> mapTutorialsFromLevel = [];
    /// <summary>
    /// Stands in neither quest map above, so a loop over those maps does not meet it.
    /// </summary>
    public string joinClubBonusQuest = "quest_onboarding_joinClub";
    public string introIslandCompleteFreeplayTimerId = "";
    public string introIslandCompletionCoinRewardId = "";
    public long coinTutorialAmountForRegularFlow;

    /// <summary>On the beach a game costs less.</summary>
    public long coinTutorialAmountForNewOnboardingFlow;
    /// <summary>
    /// Like the other level numbers below, this has no initial value and is 0 until something sets
    /// it. While it is 0, a test such as level &gt;= 0 lets every level from the first one pass.
    /// </summary>
    public int startLevelToShowUndoForNewOnboardingFlow;
    public int startLevelToShowUndoForRegularFlow;
    public int startLevelToShowUndoTutorialForNewOnboardingFlow;
    public int startLevelToShowUndoTutorialForRegularFlow;
    public int startLevelToShowMoreCardsTutorialForNewOnboardingFlow;
    public int startLevelToShowLastMatchTutorialForNewOnboardingFlow;
    public int startLevelToShowWildForRegularFlow;
    public int startLevelToShowWildForNewOnboardingFlow;
    public int startLevelToShowWildTutorialForNewOnboardingFlow;
    public int startLevelToShowWildTutorialForRegularFlow;
    public int startLevelToShowVolcanoCardForNewOnboardingFlow;
    public int startLevelToShowVolcanoTutorialForNewOnboardingFlow;
    public int startLevelToShowGoldStarStreakForRegularFlow;
    public int startLevelToShowGoldStarStreakForNewOnboardingFlow;
    public int lastMainTrackLevelToShowTipsOnPreGame;
    public int startLevelToShowIslandNodeFtueForNewOnboardingFlow;
    public int startLevelToShowIslandInboxFtueForNewOnboardingFlow;
    public int startLevelToShowIslandZuvForNewOnboardingFlow;
    public int startLevelForQuestsNewOnboardingFlow;
    public int startLevelForEventCenterNewOnboardingFlow;
    public int startLevelForLeaderboardsNewOnboardingFlow;
    public int startLevelForClubsNewOnboardingFlow;
    public int startLevelForTreasureShrine;
    public int startLevelForFriendCenterNewOnboardingFlow;
    public int startLevelToShowLoginStreakForNewOnboardingFlow;
    public int capLevelForEarlyTutorials;
    public int capLevelForVolcanoTutorial;
    public bool showWildPop;
    public int dipsFilterMaxLevel;
    public bool canCheckPlayerDataOnboardingState;
    /// <summary>
    /// Empty rather than null by default, so GetTutorialLevelConfigByLevelId finds nothing and
    /// returns null instead of throwing.
    /// </summary>
    public LorvaneFtueLevelConfig[] tutorialLevelConfigs = [];
    public PlayfieldData[] tutorialPlayfields = [];
    public TrackAndLevel[] trackLevelsToBlockUndoTutorial = [];
    public TrackAndLevel[] trackLevelsToBlockMoreCardsTutorial = [];
    public OnboardingMainTrackPfData[] playfieldDataForOnboardingMainTrackLevels = [];

    /// <summary>
    /// Looked up afresh at each read, and null as long as LorvaneGlobals has no instance or holds
    /// no such asset.
    /// </summary>
    public static LorvaneOnboardingConfig? Inst => LorvaneGlobals.Inst?.lorvaneOnboardingConfig;

    /// <summary>
    /// The first value is also the enum's default, so a variable that nobody has set means the bird
    /// graphic and not "no graphic".
    /// </summary>
    public enum EventCenterUnlockGraphicType
    {
        EventUnlockWithBirdGraphic,
        EventUnlockWithoutBirdGraphic,
        NoEventUnlockGraphic,
    }

    /// <summary>
    /// Decided anew at each read, so two reads can differ if the intro island's state changes
    /// between them.
    /// </summary>
    public long CoinTutorialAmount => IsActiveNewIntroIsland() ? coinTutorialAmountForNewOnboardingFlow : coinTutorialAmountForRegularFlow;

    /// <summary>
    /// The first entry with the level wins; a second one with the same levelId is never returned.
    /// Null means that the level has no entry.
    /// </summary>
    public LorvaneFtueLevelConfig? GetTutorialLevelConfigByLevelId(int levelId) =>
        Array.Find(tutorialLevelConfigs, config => config.levelId == levelId);
}

/// <summary>Names the playfield of a tutorial level.</summary>
public class LorvaneFtueLevelConfig
{
    public int levelId;
    /// <summary>
    /// In the entries of LorvaneOnboardingNetConfig, the names for levels 1 and 2 are overwritten
    /// once server values are there.
    /// </summary>
    public string tutorialPlayfieldDataName = "";
}

public class OnboardingMainTrackPfData
{
    public int mainTrackLevelId;
    public PlayfieldData? pfData;
}
