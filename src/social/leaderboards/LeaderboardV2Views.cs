[NotBuilt]
public partial class LeaderboardV2HUDUIController : Component
{
    /// <summary>
    /// Anyone may read it, but only this class and those derived from it may set it. It can be
    /// null, so callers check first.
    /// </summary>
    public static LeaderboardV2HUDUIController? Inst { get; protected set; }

    /// <summary>
    /// Constant; it doesn't look at Inst.
    /// </summary>
    public static bool IsShowing => false;

    public static void UpdateVisibility()
    {
    }

    public void Hide()
    {
    }

    public void MoveLayerAbovePreGame()
    {
    }

    public void MoveToOriginalLayer()
    {
    }

    public void OnClickLBV2()
    {
    }

    public void ToggleFtueArrowForNewOnboarding(bool isOn)
    {
    }
}

[NotBuilt]
public partial class LeaderboardV2BannerController : Component
{
    public GameObject? rsbCounterObj;

    public void SetRedStarCount(int count)
    {
    }
}

[NotBuilt]
public partial class LeaderboardV2UIController : Component
{
    public GameObject? panel;
    public LeaderboardV2BannerController? banner;

    public static LeaderboardV2UIController? Inst { get; protected set; }

    /// <summary>
    /// MissingView.Answer gets the action and callOnFailure and decides on the call;
    /// activityIndicator has no effect. The action's parameter is nullable, so it must cope without
    /// a controller.
    /// </summary>
    public static void LoadAndCall(Action<LeaderboardV2UIController?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }

    public void TryShowFirstTimeEntryMokuTutorialForNewOnboarding(bool withInitialPause)
    {
    }
}

[NotBuilt]
public partial class LeaderboardV2LeagueListItemUIController : Component
{
    public string leagueChestId = "";
}

/// <summary>
/// Who implements it owes an id and a name, while FbId and PicId may be null and need a check
/// before use.
/// </summary>
public interface ILeaderboardBubbleData
{
    string PlayerId { get; }

    string DisplayName { get; }

    string? FbId { get; }

    string? PicId { get; }
}
