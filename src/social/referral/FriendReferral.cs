/// <summary>
/// Declares friend referral services by interface, together with a main view that shows nothing:
/// its LoadAndCall leaves the answer to MissingView.
/// </summary>
[GameService]
public interface IFriendReferralConfigWrapper
{
    bool IsFeatureFlagEnabled();
}

[GameService]
public interface IFriendReferralManager
{
    void StartupStep_UpdateSelfData();

    void UpdateSelfData(Action? callback);
}

[GameService]
public interface IFriendReferralProgressionController
{
    bool HasUnclaimedRewards();
}

[GameService]
public interface IFriendReferralDeepLinkService;

[NotBuilt]
public partial class FriendReferralMainView : Component
{
    public static void LoadAndCall(Action<FriendReferralMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    /// <summary>
    /// Calls back at once, so a caller that waits for the end of the showing goes on.
    /// </summary>
    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();
}
