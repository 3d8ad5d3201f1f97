/// <summary>The chat with messages, news and notes side by side.</summary>
public class ChatV2MainView : ClubChatScreen
{
    public IChatV2ClubChatView? chatView;
    public ChatV2ClubActivityView? activityView;
    public ChatV2NotificationView? notificationView;

    public ChatV2MainController? Controller { get; private set; }

    /// <summary>Once a second, while the button or the chat shows.</summary>
    public Action? OnViewTick { get; set; }

    public override void TryShowChatTray() => Controller?.TryShowChatTray();

    /// <summary>What comes while the chat is open is seen.</summary>
    public void OnReceivedNewMsg(IReadOnlyList<ChatV2MessageSlotModel>? newMsgs)
    {
        if (newMsgs != null && !screen!.ActiveSelf)
            notificationView!.OnReceivedNewMsg(newMsgs);
    }

    protected override void RegisterController()
    {
        Controller = new ChatV2MainController(Services.Of<IChatV2CfgDBWrapper>(), Services.Of<IPlayerDataService>(), Locator.Inst.GetRequiredService<ChatV2Manager>(),
            ClubsOperationManager.Inst, Services.Of<IHardwareEventUtils>(), Services.Of<IChatV2Analytics>(), Locator.Inst.GetRequiredService<ITimeUtils>());
        Controller.RegisterView(this);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        inputField!.Focused += OnInputfieldFocused;
    }

    protected override void Opened()
    {
        notificationView!.Hide();
        Controller!.OnClickOpen();
    }

    protected override void Closed() => Controller!.OnClickClose();

    protected override void Send(string text) => Controller!.OnSubmitChat(text);

    protected override void Tick() => OnViewTick?.Invoke();

    protected override void SetOpen(bool isOpen)
    {
        base.SetOpen(isOpen);
        (chatView!.IsVisible, activityView!.IsVisible) = (isOpen, isOpen);
    }

    /// <summary>Who writes wants to see the last words.</summary>
    protected virtual void OnInputfieldFocused(string text) => chatView!.ScrollToBottom(null);
}
