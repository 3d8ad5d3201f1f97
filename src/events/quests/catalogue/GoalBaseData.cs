using System.Globalization;

public interface IGoalBaseData
{
    string rewardId { get; }

    Type GetSyncDataType();
}

/// <summary>A quest as it is written: what it asks for, what it pays, and whom it is offered to.</summary>
public abstract partial class GoalBaseData : IGoalBaseData
{
    public const string WIN_NEW_GAMES_TITLE_ID = "special_win_new_games";
    public const string WIN_NEW_GAMES_TITLE_ID_MAXED = "daily_quests_win_games";
    public const string WIN_STREAK_TITLE_ID = "special_win_new_streak";
    public const string WIN_STREAK_TITLE_ID_MAXED = "daily_quests_streak_games";

    public string id = "";
    public string titleStrId = "";

    /// <summary>With 0 it is never drawn, only asked for by name.</summary>
    public int activationWeight = 10;
    public int target;
    public string rewardId = "";

    /// <summary>-1 means any number.</summary>
    public int maxCompletions;

    /// <summary>From 1 up, without a gap among the quests of one kind in one slot.</summary>
    public int difficulty;
    public string dipsId = "";
    public string slotId = "";

    /// <summary>How many club members share the target.</summary>
    public int minReqMembers;
    public bool requiresClub;
    public string descStrId = "";
    public string infoBubbleTitle = "";
    public string infoBubbleDesc = "";

    /// <summary>It pays into the animals' store, not the player's.</summary>
    public bool animalSanctuary;

    string IGoalBaseData.rewardId => rewardId;

    public virtual bool ActivationCriteriaMet() =>
        (!requiresClub || ClubsCachedDataCenter.Inst.MyClub != null)
        && (maxCompletions == -1 || QuestSyncController.GetGoalForId(id) is not { } record || record.numTimesCompleted.Data < maxCompletions);

    public virtual bool IncrementCriteriaMet(GoalSyncBaseData? goalSD) => goalSD != null && !goalSD.IsComplete();

    /// <summary>The class of the record that keeps the progress.</summary>
    public abstract Type GetSyncDataType();

    public virtual string GetTitleText() => minReqMembers < 1
        ? Fill(GetTitleStringId(), target)
        : Fill(GetTitleStringId(), minReqMembers, target / minReqMembers);

    /// <summary>Who has won every level is asked to win again instead.</summary>
    public string GetTitleStringId()
    {
        if (titleStrId is not (WIN_NEW_GAMES_TITLE_ID or WIN_STREAK_TITLE_ID) || Lorvane.Inst.OrNull()?.CanWinNewLevels() != false)
            return titleStrId;
        return titleStrId == WIN_NEW_GAMES_TITLE_ID ? WIN_NEW_GAMES_TITLE_ID_MAXED : WIN_STREAK_TITLE_ID_MAXED;
    }

    public int GetMaxContribution() => minReqMembers < 2 ? target : (int)MathF.Ceiling((float)target / minReqMembers);

    public GoalRewardData? GetRewardData() => animalSanctuary ? GetAnimalRewardData() : GetRegularRewardData();

    public GoalRewardData? GetRegularRewardData() => GoalDataDB.Inst?.GetGoalRewardById(rewardId);

    public List<GoalAnimalRewardData> GetAnimalRewardsData() => GoalDataDB.Inst?.GetGoalAnimalRewardsById(rewardId) ?? [];

    /// <summary>The player's record, if it is of the kind that this one has.</summary>
    protected T? RecordOf<T>() where T : GoalSyncBaseData => GoalSyncNamespace.Inst.GetGoalForId(id) as T;

    /// <summary>The title itself, or else the one for what the record drew.</summary>
    protected string TitleFor(string ending) =>
        string.IsNullOrEmpty(titleStrId) ? "" : Fill(Text.Inst.Contains(titleStrId) || !Text.Inst.Contains(titleStrId + ending) ? titleStrId : titleStrId + ending, target);

    /// <summary>A text with numbers in it.</summary>
    protected static string Fill(string key, params int[] numbers) =>
        Text.Inst.TranslateIfContains(key, [.. numbers.Select(static number => number.ToString(CultureInfo.InvariantCulture))]);
}
