/// <summary>Gold stars fill chests: which chest is next, and from when on.</summary>
public class StarRewardsDBCfg : DataAsset
{
    /// <summary>Prerequisites that lead back to themselves end here.</summary>
    private const int MostPrerequisites = 16;

    /// <summary>The server's configuration has been applied.</summary>
    [NotStored]
    public bool SetByLiveOps;
    public bool starRewardFeatureEnabled;
    public int playerLevelRequirement;

    /// <summary>Ordinary chests that come before the special event.</summary>
    public int minimumNonEventChestsForEvent;
    public StarRewardCfg[] starRewards = [];
    public int ftueVersion = 1;
    public bool showUnlock = true;

    private Action _OnLiveOpsReady = static () => { };

    public static StarRewardsDBCfg? Inst => LorvaneGlobals.Inst?.starRewardsDBCfg;

    private static BenefitEffect? EventBenefit => Services.Of<IStarBonusBenefitManager>().GetBenefitEffectForStarRewards();

    /// <summary>The great chest, also while no event runs.</summary>
    public StarRewardCfg? EventReward => Array.Find(starRewards,
        static reward => reward.starRewardsVisualType == StarRewardsVisualType.SPECIAL_EVENT && reward.DoesPassTrackLevelRequirement());

    public void WireupLiveOpsReadyListener(Action onLiveOpsReady, bool wireup) =>
        _OnLiveOpsReady = wireup ? _OnLiveOpsReady + onLiveOpsReady : (_OnLiveOpsReady - onLiveOpsReady)!;

    public void LiveOpsComplete()
    {
        SetByLiveOps = true;
        _OnLiveOpsReady();
    }

    /// <param name="searchPrereqRewards">During the event, the ordinary chest that comes before the event's own.</param>
    public StarRewardCfg? GetCurrentStarReward(bool searchPrereqRewards)
    {
        try
        {
            var id = GetStarRewardConfigId();
            var candidates = GetPotentialStarRewardConfigs(id, searchPrereqRewards, 0);
            if (id.Length > 0 && candidates.Count == 0)
                candidates = GetPotentialStarRewardConfigs("", false, 0);
            var next = candidates.Where(static reward => reward.priorityOrder < int.MaxValue).MinBy(static reward => reward.priorityOrder);
            return next is { starRewardsVisualType: not StarRewardsVisualType.SPECIAL_EVENT } ? FullReward() ?? next : next;
        }
        catch (Exception exception)
        {
            HOKU.Error("GetCurrentStarReward exception, returning null", HOKU.Topic.STAR_REWARD, exception);
            return null;
        }
    }

    public bool IsFeatureEnabledAndReadyToUse() => StarRewardsFeatureUIEnabled() && GetCurrentStarReward(true) != null;

    public bool StarRewardsFeatureUIEnabled() => starRewardFeatureEnabled && HasPassedLevelRequirementToShowStarBonus();

    /// <summary>An ordinary reward for lower levels opens the feature early.</summary>
    public bool HasPassedLevelRequirementToShowStarBonus() =>
        Services.Of<ILorvaneApp>().GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= playerLevelRequirement
        || Array.Find(starRewards, static reward => IsStarRewardOfTypeDefault(reward) && reward.DoesPassTrackLevelRequirement()) is { minLevelNum: > 0 };

    public int GetRequiredLevelForFtueUnlockSequence() => starRewards.Where(static reward => IsStarRewardOfTypeDefault(reward) && reward.minLevelNum > 0)
        .Select(static reward => reward.minLevelNum).DefaultIfEmpty(playerLevelRequirement).Min();

    public bool IsSpecialEventActive()
    {
        var calendar = Services.Of<IStarRewardsSpecialEventConfig>();
        return calendar.HasEventEndDate() && CurrentTime.NowUTC() <= calendar.GetEventEndDate() && EventBenefit != null
            && StarBonusStatsSyncData.Inst.nonEventChestConsumeCount.Data >= minimumNonEventChestsForEvent;
    }

    public static bool IsStarRewardOfTypeDefault(StarRewardCfg reward) => reward.starRewardsVisualType == StarRewardsVisualType.NONE;

    private StarRewardCfg? FullReward()
    {
        var stars = StarBonusStatsSyncData.Inst;
        return string.IsNullOrEmpty(stars.fullRewardId.Data) ? null
            : Array.Find(starRewards, reward => reward.starRewardId == stars.fullRewardId.Data && stars.GoldStarCount >= reward.targetStarCount);
    }

    /// <summary>The event names its reward, else a perk of the club may. Empty means the best ordinary one.</summary>
    private string GetStarRewardConfigId()
    {
        if (EventBenefit is { } benefit && IsSpecialEventActive())
            return benefit.StrVal;
        return Services.Of<IUncombinedBenefitsList>().GetBenefits(BenefitType.STAR_REWARD_PERKS) is [var perk, ..] ? perk.StrVal : "";
    }

    private List<StarRewardCfg> GetPotentialStarRewardConfigs(string id, bool searchPrereqRewards, int depth)
    {
        if (depth > MostPrerequisites)
        {
            HOKU.Error("Star rewards stand in front of each other", HOKU.Topic.STAR_REWARD, id);
            return [];
        }
        return [.. starRewards.Where(reward => (id.Length == 0 ? IsStarRewardOfTypeDefault(reward) : reward.starRewardId == id) && reward.DoesPassTrackLevelRequirement())
            .SelectMany(reward => id.Length > 0 && searchPrereqRewards && reward.HasPrerequisiteRewardId()
                ? GetPotentialStarRewardConfigs(reward.prereqRewardId, true, depth + 1) : [reward])];
    }
}
