/// <summary>
/// Declares the views of the seasonal event and the contracts through which game code drives the
/// target and the streak meter. The view methods have empty bodies or give neutral answers, so
/// callers can run without anything being drawn. The two bubble views hold label texts and check
/// marks as plain properties, and hand their loading callbacks to MissingView.
/// </summary>
public interface IClubSeasonalEventTargetView
{
    void SetTo3D();

    void PlayAnimation(string state);
}

[GameService]
public interface IClubSeasonalEventStreakMeterController
{
    void GameStarted();

    void CleanUpStreakMeterObjects();

    void StreakChanged(int newStreakValue, bool isStreakBoosterActive, object streakMeterHUD);

    void StreakBoosterActivated(int curStreakValue, object streakMeterHUD);
}

[NotBuilt]
public partial class ClubSeasonalEventTargetView : Component, IClubSeasonalEventTargetView
{
    public void SetTo3D()
    {
    }

    public void PlayAnimation(string state)
    {
    }
}

[NotBuilt]
public partial class ClubSeasonalEventStreakMeterView : Component
{
    /// <summary>
    /// Comes from Neutral and not from the registered services, so callers get an object to call
    /// and need no null check.
    /// </summary>
    public IClubSeasonalEventStreakMeterController GetController() => Neutral.Of<IClubSeasonalEventStreakMeterController>();

    /// <summary>
    /// Null for whatever index, so callers must be ready for a missing object.
    /// </summary>
    public GameObject? GetStreakMeterObject(int index) => null;
}

[NotBuilt]
public partial class ClubSeasonalEventDailyContributorBubbleView : Component
{
    public string TitleLabel { get; set; } = "";

    public string BodyLabel { get; set; } = "";

    /// <summary>
    /// Loads nothing itself: MissingView decides by callOnFailure how to answer, and the action
    /// must accept a null view.
    /// </summary>
    public static void LoadAndCall(Action<ClubSeasonalEventDailyContributorBubbleView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void SetTimeRemainingForTooltip(TimeSpan timeSpan)
    {
    }
}

[NotBuilt]
public partial class ClubSeasonalEventGoalsBubbleView : Component
{
    public string ClubGoalLabel { get; set; } = "";

    public string ClubGoalValues { get; set; } = "";

    public bool ClubGoalCheck { get; set; }

    public string PersonalGoalLabel { get; set; } = "";

    public string PersonalGoalValues { get; set; } = "";

    public bool PersonalGoalCheck { get; set; }

    public static void LoadAndCall(Action<ClubSeasonalEventGoalsBubbleView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);
}
