/// <summary>One double page of the album.</summary>
public class CollectionData
{
    private const string Unavailable = "vip_base";

    /// <summary>Events that are over can't be made up for: only what was won counts.</summary>
    private const string PastEvents = "2017_special_events";

    /// <summary>Names the collection and the goal that holds its portraits.</summary>
    public string goalId = "";
    public string titleStrId = "";

    /// <summary>One more portrait for who has all others.</summary>
    public bool hasGift;

    public string[]? GoalIds => (CollectionDataDB.Inst?.GetGoalById(goalId) as CompositeGoalBaseData)?.goalIds;

    public CollectionGoalSyncData? GoalSD => CollectionSyncNamespace.Inst.GetOrCreateSyncData(goalId, true);

    public bool IsAvailable() => goalId != Unavailable;

    public bool IsComplete() => GoalSD?.IsComplete() == true;

    /// <summary>The gift was opened.</summary>
    public bool IsUnlocked() => GoalSD?.IsViewedOnPage() == true;

    public int GetNumTotalGoals() => goalId == PastEvents ? GetNumCompletedGoals() : (GoalIds?.Length ?? 0) + (hasGift ? 1 : 0);

    public int GetNumCompletedGoals() => (hasGift && IsComplete() ? 1 : 0)
        + (GoalIds ?? []).Count(static id => CollectionSyncNamespace.Inst.GetOrCreateSyncData(id, true)?.IsComplete() == true);
}
