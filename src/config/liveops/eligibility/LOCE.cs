/*
 * Answers yes-or-no questions about the player's levels, club perks and club quest. LOCE is the
 * entry: it fetches services from the Locator and hands out small objects that do the asking.
 * Track compares a level with a threshold, Perk7 looks through the club's perks for one id, and
 * ClubQuest holds on to a quest between calls. Missing track names, missing perks and a missing
 * quest count as no.
 */
namespace LiveOpsCustomEligibility;

/// <summary>Questions that scripts of the live configuration ask about the player, such as <c>LOCE.MinUnlockedLevel(50).On("moku seas")</c>.</summary>
public static class LOCE
{
    public static Track MinUnlockedLevel(int minUnlockedLevel) => new(minUnlockedLevel);

    public static bool Perk7Equals(string perk7IdSuffix) => new Perk7(Locator.Inst.GetRequiredService<IClubsCachedDataCenter>()).Equals(perk7IdSuffix);

    public static ClubQuest ClubQuest() => new(Locator.Inst.GetRequiredService<IClubsCachedDataCenter>(), CQV2Manager.Inst);
}

public sealed class Track(int minUnlockedLevel)
{
    /// <summary>
    /// The numbers are what GetUnlockedLevel expects, not places in this list, so they have gaps.
    /// Names must match in case.
    /// </summary>
    private static readonly Dictionary<string, int> tracks = new()
    {
        ["moku beaches"] = 0,
        ["moku skies"] = 4,
        ["moku seas"] = 5,
        ["moku paradise"] = 6,
        ["moku prehistoric"] = 8,
        ["moku outback"] = 9,
    };

    /// <summary>Whether the player has come that far on the track of this name.</summary>
    public bool On(string? trackName)
    {
        // MinUnlockedLevel(50).On("moku seas") looks up 5 and is true from an unlocked level of 50
        // on. A missing or unknown name is logged and falls through to false.
        if (string.IsNullOrEmpty(trackName))
            HOKU.Error("LiveOpsCustomEligibility requires track name", HOKU.Topic.NONE);
        else if (tracks.TryGetValue(trackName, out var track))
            return Locator.Inst.GetRequiredService<ILorvaneApp>().GetUnlockedLevel(track) >= minUnlockedLevel;
        else
            HOKU.Error($"LiveOpsCustomEligibility does not have a track by the name of:{trackName}", HOKU.Topic.NONE);
        return false;
    }
}

/// <summary>The seventh perk of the player's club, which changes from event to event.</summary>
public sealed class Perk7(IClubsCachedDataCenter clubsCachedDataCenter)
{
    private const string COMMON_PERK7_ID = "perk07";

    /// <summary>
    /// Membership is asked first, so perks are not read for a player without a club. An exception
    /// counts as no match, so the script gets an answer.
    /// </summary>
    public bool Equals(string perk7IdSuffix)
    {
        try
        {
            return PlayerInAClub() && Perk7IdSuffixMatches(perk7IdSuffix);
        }
        catch (Exception exception)
        {
            HOKU.Error("The club's perks cannot be read", HOKU.Topic.NONE, exception);
            return false;
        }
    }

    public bool PlayerInAClub() => clubsCachedDataCenter.IsInClub();

    public bool Perk7Unlocked() => CurrentPerk7Id() != null;

    /// <summary>
    /// Just the id is put into lower case, so the suffix must be given that way: "perk07_XP"
    /// matches "xp". Without a seventh perk the result is false.
    /// </summary>
    public bool Perk7IdSuffixMatches(string perk7IdSuffix) =>
        CurrentPerk7Id()?.ToLowerInvariant().EndsWith(perk7IdSuffix, StringComparison.Ordinal) == true;

    public string? CurrentPerk7Id() =>
        GetPerksInfo()?.FirstOrDefault(static perk => perk.perkId?.Contains(COMMON_PERK7_ID, StringComparison.OrdinalIgnoreCase) == true)?.perkId;

    /// <summary>Null where the club has none.</summary>
    public PerkModel[]? GetPerksInfo()
    {
        // Perks that aren't there give null quietly, while an empty collection is also logged.
        if (clubsCachedDataCenter.GetCurrentClubPerksModel()?.PerksInfo is not { } perks)
            return null;
        if (perks.Length > 0)
            return perks;
        HOKU.Error("LOCE.Perk7.GetPerksInfo has a empty perksInfo collection from ClubsCachedDataCenter", HOKU.Topic.NONE);
        return null;
    }
}

public sealed class ClubQuest(IClubsCachedDataCenter clubsCachedDataCenter, CQV2Manager cqv2Manager)
{
    /// <summary>
    /// Loaded by the first GoalIdContains and kept; LoadCurrentQuest and CurrentQuest replace it.
    /// While it is null, each GoalIdContains tries again.
    /// </summary>
    private CQV2QuestDisplayModel? currentQuest;

    public bool IsInClub() => clubsCachedDataCenter.IsInClub();

    public void LoadCurrentQuest() => currentQuest = cqv2Manager.GetClubQuestModel();

    public ClubQuest CurrentQuest()
    {
        LoadCurrentQuest();
        return this;
    }

    public bool GoalIdContains(string goalId)
    {
        if (currentQuest == null)
            LoadCurrentQuest();
        // The held quest only shows that there is one; the goal id comes from the manager at the
        // time of the call, and its case counts.
        return IsInClub() && currentQuest != null && cqv2Manager.GetClubQuestGoalId()?.Contains(goalId, StringComparison.Ordinal) == true;
    }
}
