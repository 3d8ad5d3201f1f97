/// <summary>
/// Names what a counter can count and defines the manager, the goal check and the sources behind
/// it. The manager asks its sources in turn, takes the type and goal id from the first that wants a
/// counter, and passes both to the bar.
/// </summary>
public enum InGameProgressCounterType
{
    /// <summary>
    /// Stands for no counter, and is also what an unmapped kind of progress turns into.
    /// </summary>
    None = 0,
    Ace = 1,
    King = 2,
    Queen = 3,
    Jack = 4,
    Hearts = 5,
    Clubs = 6,
    Diamonds = 7,
    Spades = 8,
    ScavengerV2 = 9,
    SurplusStock = 10,
    Tributes = 11,
    ClubSeasonalEvent = 12,
}

/// <summary>Counts the running event's progress during a game.</summary>
public interface IInGameProgressCounterManager
{
    bool IsFeatureEnabled();

    bool ShouldDisableOnResultsShow();

    bool ShouldDisableOnResultsHide();

    bool IsShowing();

    void CheckToShowProgressCounter();

    void CheckAndShowBingoProgressButton();

    void HideProgressCounter();

    void DisableProgressCounter();

    void HideBingoProgressButton();

    void ShowDadideZevuzScoreCounterHud();

    void HideDadideZevuzScoreCounterHud();

    void ShowMokuBarInventoryHud();

    void HideMokuBarInventoryHud();

    void ShowVidoruvurevLivesHud(Transform livesHudTransform);

    void HideVidoruvurevLivesHud();
}

public interface IInGameProgressCounterGoalEligibleCheck
{
    bool IsGoalEligible(IGoalSpecialEventData goalData);
}

public interface IInGameProgressCounterSource
{
    /// <summary>
    /// Ask this first: a source may choose its goal here, and the two methods below then answer for
    /// that goal.
    /// </summary>
    bool ShouldShowProgressCounter();

    InGameProgressCounterType GetProgressCounterType();

    string GetGoalId();
}

public interface IInGameProgressCounterScavengerHuntSource : IInGameProgressCounterSource;
