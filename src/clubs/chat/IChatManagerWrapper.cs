/// <summary>The club's chat, as other screens see it.</summary>
public interface IChatManagerWrapper
{
    void TryShow();

    void TryHide();

    bool IsShowing();

    void TryEnableChatTrayButtonInteractable();

    void TryDisableChatTrayButtonInteractable();
}

public sealed class ChatManagerWrapper : IChatManagerWrapper
{
    /// <summary>
    /// Looked up at each call, so this object may exist before the ChatManager does. Until then a
    /// call logs an error and does nothing.
    /// </summary>
    private static ChatManager? Ready
    {
        get
        {
            // GetService gives null for a missing service, where ChatManager.Inst would throw.
            var manager = Locator.Inst.GetService<ChatManager>();
            if (manager == null)
                HOKU.Error("ChatManagerWrapper accessing too early!", HOKU.Topic.CLUB_COMMUNICATION);
            return manager;
        }
    }

    public void TryShow() => Ready?.TryShow();

    public void TryHide() => Ready?.TryHide();

    /// <summary>
    /// Without a manager, the answer is false.
    /// </summary>
    public bool IsShowing() => Ready?.IsShowing() == true;

    public void TryEnableChatTrayButtonInteractable() => Ready?.TryEnableChatTrayButtonInteractable();

    public void TryDisableChatTrayButtonInteractable() => Ready?.TryDisableChatTrayButtonInteractable();
}
