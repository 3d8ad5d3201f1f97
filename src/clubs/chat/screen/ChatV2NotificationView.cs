/// <summary>Shows on the closed chat that there is something new, by a picture of what it is.</summary>
public class ChatV2NotificationView : Component
{
    public Image? image;
    public Animator? animator;

    private string? _clubId;

    private static IChatV2Analytics Analytics => Services.Of<IChatV2Analytics>();

    /// <param name="newMsgs">The newest first.</param>
    public void OnReceivedNewMsg(IReadOnlyList<ChatV2MessageSlotModel> newMsgs)
    {
        foreach (var slot in newMsgs)
        {
            _clubId = slot.Msg.conversationId;
            if (Services.Of<IChatV2CfgDBWrapper>().GetChatKindSpriteBySysType(slot.Msg.sysType) is not { } picture)
                continue;
            image!.Sprite = picture;
            AnimatorHelper.PlayAnimation(animator, "show");
            Analytics.SendNotificationUIShown(_clubId, slot.Msg.sysType);
            return;
        }
    }

    public void Hide()
    {
        if (!AnimatorHelper.IsAnimationStatePlaying(animator, "show") && !AnimatorHelper.IsAnimationStatePlaying(animator, "idle"))
            return;
        AnimatorHelper.PlayAnimation(animator, "hide");
        Analytics.SendNotificationUIHidden(_clubId);
    }
}
