[NotBuilt]
public partial class FriendCenterMainView : Component
{
    public static void LoadAndCall(Action<FriendCenterMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();

    public void GoToShareUI()
    {
    }

    public void GoToPlayUI(Action? callBack) => callBack?.Invoke();
}

[NotBuilt]
public partial class FriendCenterMainViewV2 : Component
{
    public static void LoadAndCall(Action<FriendCenterMainViewV2?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();

    public void GoToShareUI()
    {
    }

    public void GoToPlayUI(Action? callBack) => callBack?.Invoke();
}

[NotBuilt]
public partial class FriendCenterHudIconView : Component
{
    public static FriendCenterHudIconView? Inst { get; protected set; }

    public void OnClicked()
    {
    }
}

[NotBuilt]
public partial class FriendCenterBubbleView : Component
{
    public IFriendCenterProfileModel? FriendProfile { get; set; }

    public object? SourceEntryController { get; set; }

    public string AnalyticsSource { get; set; } = "";
}

[NotBuilt]
public partial class FriendCenterInfoBubbleView : FriendCenterBubbleView;

[NotBuilt]
public partial class FriendCenterProfileButtonView : Component
{
    public void Init(IFriendCenterProfileModel model)
    {
    }
}
