/// <summary>A row of the first form of the chat. It offers to send again what the server didn't take.</summary>
public class ChatEntryItemUI : Component
{
    public ChatV2ClubChatListItemView? row;
    public GameObject? resendBtnGO;

    private ChatV2MessageSlotModel? msgSlot;

    public void Setup(ChatV2MessageSlotModel slot)
    {
        msgSlot = slot;
        row!.Setup(slot);
        row.FitHeight();
        row.reactionView!.GameObject.SetActive(false);
        var hasFailed = slot.Status == ChatV2SlotStatus.Failure;
        resendBtnGO!.SetActive(hasFailed);
        row.timestampTxt!.GameObject.SetActive(!hasFailed);
    }

    /// <summary>Wired to the button of a message that wasn't taken.</summary>
    public void OnResendClicked() => (ClubChatScreen.Inst as ChatUIController)?.ResendButtonClicked(msgSlot!);
}
