/// <summary>What a quest may pay. When it begins one kind is drawn among those that the player has met.</summary>
public partial class GoalRewardData
{
    /// <summary>
    /// IsReqLevelUnlocked looks these levels up on the main track. Kinds open from the start use
    /// level 1 in RewardDict, which skips the lookup.
    /// </summary>
    public const int CLUB_POINTS_UNLOCK_LEVEL = 21;
    public const int CLUB_POINT_BOOSTER_UNLOCK_LEVEL = 21;
    public const int RSB_UNLOCK_LEVEL = 11;
    public const int DEFUSER_UNLOCK_LEVEL = 28;
    public const int DEFROSTER_UNLOCK_LEVEL = 181;
    public const int HOOK_UNLOCK_LEVEL = 19;
    public const int TORCH_UNLOCK_LEVEL = 10;
    public const int WAVE_BREAKER_UNLOCK_LEVEL = 91;
    /// <summary>
    /// Used only where ClubsCfg gives no level of its own.
    /// </summary>
    public const int GEM_UNLOCK_LEVEL = 21;

    /// <summary>Where the player has met none of them yet, all take part.</summary>
    public static bool RewardTypesBeforeUnlock = true;

    public string id = "";
    /// <summary>
    /// Each amount has its percent beside it, and RewardDict joins the two. The percent is a
    /// weight, so the sum need not be 100. A kind with 0 percent is not drawn, because taking 0 off
    /// the drawn number cannot bring it below 0.
    /// </summary>
    public int coins;
    public int coinPercent;
    public int clubPoints;
    public int clubPointsPercent;
    public int clubPointBooster;
    public int clubPointBoosterPercent;
    public int wilds;
    public int wildPercent;
    public int portrait;
    public int portraitPercent;
    public int rsb;
    public int rsbPercent;
    public int freePlays;
    public int freePlayPercent;
    public int defuser;
    public int defuserPercent;
    public int defroster;
    public int defrosterPercent;
    public int hook;
    public int hookPercent;
    public int magicEye;
    public int magicEyePercent;
    public int moreTime;
    public int moreTimePercent;
    public int showNTell;
    public int showNTellPercent;
    public int streakDoubler;
    public int streakDoublerPercent;
    public int trapTorch;
    public int trapTorchPercent;
    public int waveBreaker;
    public int waveBreakerPercent;
    public int gem;
    public int gemPercent;
    public int chest;
    public int chestPercent;
    /// <summary>
    /// Names the box that the store adds. The text key is set along with it, as it is for the
    /// timelock, while the other kinds have fixed keys in RewardDict.
    /// </summary>
    public string chestId = "";
    public string chestLocalizationKey = "";
    public int medallion;
    public int medallionPercent;
    public int volcanoCard;
    public int volcanoCardPercent;
    public int timelock;
    public int timelockPercent;
    public string timelockId = "";
    public string timelockLocalizationKey = "";

    /// <summary>
    /// Built at the first read of RewardDict and then kept, so the fields must be filled before
    /// that; a later change to an amount or percent would not reach the draw or the texts.
    /// </summary>
    [NotStored]
    private Dictionary<RewardType, RewardInfo>? rewardDict;

    /// <summary>Records keep the numbers.</summary>
    public enum RewardType
    {
        /// <summary>
        /// The player's record stores the chosen kind as its number and casts it back to this enum.
        /// A changed number would turn a stored reward into another kind, so a new kind needs a
        /// number not yet taken.
        /// </summary>
        COINS = 0,
        WILD = 1,
        RSB = 2,
        BOOSTER = 3,
        FREEPLAY = 4,
        CHEST = 5,
        DEFUSER = 6,
        DEFROSTER = 7,
        HOOK = 8,
        MAGIC_EYE = 9,
        MORE_TIME = 10,
        STREAK_DOUBLER = 12,
        TRAP_TORCH = 13,
        WAVE_BREAKER = 14,
        PORTRAIT = 15,
        GEM = 16,
        VOLCANO_CARD = 17,
        MEDALLION = 18,
        TIMELOCK = 19,
        MORE_CARDS = 20,
        UNDO = 21,
        CLUB_POINTS = 22,
        ClubPointBooster = 23,
        /// <summary>
        /// This kind and the next two are listed by GoalAnimalRewardData, not by RewardDict here.
        /// Their names are sent to the sanctuary in lower case, so PAWS goes out as "paws", and
        /// renaming one changes what is sent.
        /// </summary>
        CRATES = 25,
        KIBBLES = 27,
        PAWS = 28,
        TRIBUTE_DOUBLER = 29,
        UNKNOWN = 999,
    }

    /// <summary>In the order of the draw.</summary>
    public virtual Dictionary<RewardType, RewardInfo> RewardDict => rewardDict ??= new()
    {
        [RewardType.COINS] = new(coins, coinPercent, 1, "daily_quests_reward_coins"),
        [RewardType.CLUB_POINTS] = new(clubPoints, clubPointsPercent, CLUB_POINTS_UNLOCK_LEVEL, "daily_quests_reward_club_points"),
        [RewardType.ClubPointBooster] = new(clubPointBooster, clubPointBoosterPercent, CLUB_POINT_BOOSTER_UNLOCK_LEVEL, "club_point_booster_card"),
        [RewardType.WILD] = new(wilds, wildPercent, 1, "daily_quests_reward_wilds"),
        [RewardType.RSB] = new(rsb, rsbPercent, RSB_UNLOCK_LEVEL, "daily_quests_reward_rsb"),
        [RewardType.FREEPLAY] = new(freePlays, freePlayPercent, 1, "daily_quests_reward_freeplay"),
        [RewardType.DEFUSER] = new(defuser, defuserPercent, DEFUSER_UNLOCK_LEVEL, "bomb_diffuser", "DynamiteDiffuser"),
        [RewardType.DEFROSTER] = new(defroster, defrosterPercent, DEFROSTER_UNLOCK_LEVEL, "defroster", "ASongOfIceAndFire"),
        [RewardType.HOOK] = new(hook, hookPercent, HOOK_UNLOCK_LEVEL, "shark_hook", "Hook"),
        [RewardType.MAGIC_EYE] = new(magicEye, magicEyePercent, 1, "magic_eye", "MagicEye"),
        [RewardType.MORE_TIME] = new(moreTime, moreTimePercent, 1, "more_time", "MoreTime"),
        [RewardType.STREAK_DOUBLER] = new(streakDoubler, streakDoublerPercent, 1, "steak_doubler", "SunShine"),
        [RewardType.TRAP_TORCH] = new(trapTorch, trapTorchPercent, TORCH_UNLOCK_LEVEL, "trap_torch", "TouristMap"),
        [RewardType.WAVE_BREAKER] = new(waveBreaker, waveBreakerPercent, WAVE_BREAKER_UNLOCK_LEVEL, "wave_breaker", "WaveBreaker"),
        [RewardType.PORTRAIT] = new(portrait, portraitPercent, 1, "Portrait Unlock!"),
        [RewardType.GEM] = new(gem, gemPercent, ClubsCfg.Inst?.LevelRequiredToHaveClubFeature ?? GEM_UNLOCK_LEVEL, "Gem"),
        [RewardType.VOLCANO_CARD] = new(volcanoCard, volcanoCardPercent, 1, "Volcano Card"),
        [RewardType.MEDALLION] = new(medallion, medallionPercent, 1, "Medallion"),
        [RewardType.CHEST] = new(chest, chestPercent, 1, chestLocalizationKey),
        [RewardType.TIMELOCK] = new(timelock, timelockPercent, 1, timelockLocalizationKey),
    };

    /// <summary>One kind, drawn by weight.</summary>
    public RewardType GetRewardType()
    {
        // The number drawn is used up by one percent after another until it falls below 0. With
        // coins 50, RSB 20 but locked, and free plays 30, the range is 80. Drawing 60 leaves 10
        // after the coins, RSB is passed over, and 10 - 30 = -20 picks the free plays.
        var drawn = Chance.Range(0, GetMaxRange());
        var takesAll = ShouldIgnoreUnlockCheck();
        // The unlock check must stay before the subtraction: a locked kind is not part of the
        // range, so it must not use up any of the drawn number.
        foreach (var (type, reward) in RewardDict)
            if ((takesAll || reward.IsReqLevelUnlocked()) && (drawn -= reward.percent) < 0)
                return type;
        // Reached when no percent brought the number below 0, as when every percent is 0.
        return GetRewardTypeByValue();
    }

    /// <summary>
    /// Counts the same unlocked kinds that GetRewardType walks through; if the two differed, the
    /// weights would shift.
    /// </summary>
    public int GetMaxRange() => Unlocked().Sum(static reward => reward.percent);

    /// <summary>
    /// A kind must have both a weight and an amount to count, since one without a weight cannot be
    /// drawn and one without an amount pays nothing.
    /// </summary>
    public bool HasUnlockedRewards() => Unlocked().Any(static reward => reward is { percent: > 0, amount: > 0 });

    /// <summary>
    /// A single unlocked kind that can be drawn and pays something is enough to keep the locked
    /// ones out.
    /// </summary>
    public bool ShouldIgnoreUnlockCheck() => RewardTypesBeforeUnlock && !HasUnlockedRewards();

    /// <summary>
    /// Needs no weights: the first of these four amounts that is not 0 decides, in this fixed
    /// order, and coins are the answer when all are 0.
    /// </summary>
    public RewardType GetRewardTypeByValue()
    {
        if (coins != 0)
            return RewardType.COINS;
        if (wilds != 0)
            return RewardType.WILD;
        if (rsb != 0)
            return RewardType.RSB;
        if (freePlays != 0)
            return RewardType.FREEPLAY;
        HOKU.Warn("Unknown reward type encountered.", HOKU.Topic.NONE);
        return RewardType.COINS;
    }

    /// <summary>
    /// Empty for a kind that has no inventory name. Like the methods below that read RewardDict, it
    /// throws for a kind without an entry, such as BOOSTER or UNDO.
    /// </summary>
    public string GetBoosterType(RewardType rType) => RewardDict[rType].boosterType;

    /// <summary>
    /// Works for any kind in RewardDict, not only for boosters; for coins it gives the number of
    /// coins.
    /// </summary>
    public int GetBoosterAmount(RewardType rType) => RewardDict[rType].amount;

    public int GetMultiplier(RewardType rType) => GetBoosterAmount(rType);

    public string GetDisplayText(RewardType rType) => Text.Inst.TranslateIfContains(RewardDict[rType].localizationKey, [$"{GetBoosterAmount(rType)}"]);

    /// <summary>
    /// Coins and club points get their amount through the translated text, so only the plus sign is
    /// added. For the rest the amount is put in front: 3 wilds become "+3 " and the translated
    /// name.
    /// </summary>
    public string GetRisingText(RewardType rType) => rType is RewardType.COINS or RewardType.CLUB_POINTS
        ? $"+{GetDisplayText(rType)}"
        : $"+{GetBoosterAmount(rType)} {Text.Inst.TranslateIfContains(RewardDict[rType].localizationKey)}";

    /// <summary>
    /// An amount of 3 with a multiplier of 2 gives "x6". The three kinds named here show no
    /// multiplier.
    /// </summary>
    public string GetMultiplierText(RewardType rType, int additionalMultipler) =>
        rType is RewardType.COINS or RewardType.PORTRAIT or RewardType.CLUB_POINTS ? "" : $"x{additionalMultipler * GetBoosterAmount(rType)}";

    /// <summary>
    /// Asks again at each call, so a level reached in the meantime counts at once, although
    /// RewardDict itself is kept.
    /// </summary>
    private IEnumerable<RewardInfo> Unlocked() => RewardDict.Values.Where(static reward => reward.IsReqLevelUnlocked());

    /// <param name="boosterType">Its name in the inventory.</param>
    public sealed class RewardInfo(int amount, int percent, int reqLevel, string localizationKey, string boosterType = "")
    {
        public readonly int amount = amount;
        public readonly int percent = percent;
        public readonly int reqLevel = reqLevel;
        public readonly string localizationKey = localizationKey;
        public readonly string boosterType = boosterType;

        /// <summary>
        /// Without an island manager, or when no island holds the level, the lookup gives null,
        /// which is not true, so the kind counts as locked.
        /// </summary>
        public bool IsReqLevelUnlocked() => reqLevel == 1
            || IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(PlayfieldDataDB.MAIN_TRACK_ID, reqLevel, true)?.IsLevelUnlocked(reqLevel) == true;
    }
}
