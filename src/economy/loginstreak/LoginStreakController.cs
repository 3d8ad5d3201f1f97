using System.Collections;

/// <summary>What the player gets for coming back day after day.</summary>
[GameService]
[NotBuilt]
public partial class LoginStreakController
{
    public bool IsViewShowing() => false;

    public void SyncLoginStreakIfNotAlready()
    {
    }

    public bool CheckAndInitializeLoginStreak() => false;

    public bool IsViewLoaded() => false;

    public LoginStreakDay? CurrentBonusStreakDay => null;

    public StreakType BonusDayType => default;

    public void SendGetAndInitializeCurrentStreakDay(Action? handler) => handler?.Invoke();

    public string GetTimedRewardDesc(RewardItem rewardItem) => "";
}

public enum StreakType
{
    NONE = 0,
    NEW_BONUS_DAY = 1,
    MISSED_BONUS_DAY = 2,
    SAME_BONUS_DAY = 3,
}

public class LoginStreakDay
{
    public int day;
    public string rewardId = "";
    public bool isMilestone;
}

[GameService]
[NotBuilt]
public partial class LoginStreakRewardVisuals
{
    public Sprite? GetIconForRewardType(RewardItem rewardItem) => null;
}

[NotBuilt]
public partial class LoginStreakView : Component
{
    public static void LoadAndCall(Action<LoginStreakView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    /// <summary>What to do once the dialog has gone.</summary>
    public static Action? OnLoginStreakViewHide { get; set; }

    public static DIPSTriggerType DipsTriggerAfterHide { get; set; }

    public static bool TriggerDipsOnHideFinished { get; set; }

    public static IEnumerator DoLoadAndCall(Func<LoginStreakView?, CoroutineHandle?>? action, bool callOnFailure,
        bool activityIndicator) => Array.Empty<object>().GetEnumerator();

    public CoroutineHandle? WaitShow() => null;
}

[NotBuilt]
public static partial class LoginStreakNetwork
{
    public static void Get(Action<object?>? handler) => handler?.Invoke(null);
}

public partial class LoginStreakModel : ZOZMetaDataModel;
