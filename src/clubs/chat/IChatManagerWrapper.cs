/// <summary>The club's chat, as other screens see it.</summary>
[GameService]
public interface IChatManagerWrapper
{
    void TryShow();

    void TryHide();

    bool IsShowing();

    void TryEnableChatTrayButtonInteractable();

    void TryDisableChatTrayButtonInteractable();
}
