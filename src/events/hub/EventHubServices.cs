/// <summary>
/// Declares the event hub's services as interfaces, so that callers depend on a contract and not on
/// the class behind it.
/// </summary>
[GameService]
public interface IEventHubMessenger
{
    void SendAboutToChangeHubVisibilityMessage(bool willBeVisible);
}

/// <summary>
/// Has no members: it names a service but offers nothing to call.
/// </summary>
[GameService]
public interface IEventHubTicker;

[GameService]
public interface IEventHubAnalytics
{
    void SendQuestBubbleGoEvent(string goalId);
}

[GameService]
public interface IEventHubMainController
{
    void ExitScreen(string source);
}

[GameService]
public interface IEventHubIconManager;

[GameService]
public interface IStarBonusBashProgressScreenMessenger
{
    void OnStarBonusRewardSequenceShowFinished();

    /// <summary>
    /// Names the list item concerned, while the end of the show sequence above is reported without
    /// one.
    /// </summary>
    void OnStarBonusRewardSequenceHideFinished(IEventHubStarBonusQuestListItemView itemView);
}

[GameService]
public interface IEventHubImageDownloader
{
    void TryToDownloadAllEventImages();
}
