[NotBuilt]
public partial class ChatManager
{
    public event Action<string>? onGetMessageAuthFailed;

    public static ChatManager Inst { get; } = new();

    public void TryShow()
    {
    }

    public void TryHide()
    {
    }
}

[NotBuilt]
public partial class ChatV2MainView : Component
{
    public static ChatV2MainView? Inst { get; protected set; }

    public bool IsShowing => false;
}
