/// <summary>
/// Reports what members do with the chat, its notes, reactions, news and notifications as analytics
/// events. The public methods each choose an action, which names the area, and a word for what
/// happened, and hand both to the private Send. Send puts the values into the order that the legacy
/// event wants and adds the version. Nothing is kept between calls, so they may come in any order.
/// </summary>
public interface IChatV2Analytics
{
    void SendMainUIExpand(string? clubId);

    void SendMainUIShrink(string? clubId);

    void SendChatFailed(string? clubId, string cleanedContent, string? error);

    void SendChatSuccess(string? clubId, string cleanedContent);

    void SendAddNote(string? clubId);

    void SendRearrangeNote(string? clubId);

    void SendEditNote(string? clubId, string? text);

    void SendDeleteNote(string? clubId, string? text);

    void SendAddReaction(string? clubId, string reactionKind);

    void SendRemoveReaction(string? clubId, string reactionKind);

    void SendActivityReceived(string? clubId, string? activity);

    void SendActivityExpanded(string? clubId);

    void SendActivityCollapsed(string? clubId);

    void SendActivityUIListItemCreated(string? clubId, string? activity);

    void SendNotificationUIShown(string? clubId, string? notification);

    void SendNotificationUIHidden(string? clubId);

    void SendNotesUIListItemCreated(string? clubId, string? content);
}

/// <summary>What members do in the chat.</summary>
public sealed class ChatV2Analytics : IChatV2Analytics
{
    /// <summary>
    /// The action has to go with the word that follows it, because areas share words: "show" is
    /// sent for news, notifications and notes, and "expand" for both the chat and the news.
    /// </summary>
    private const string ActionChat = "clubs_chat", ActionNotes = "clubs_notes", ActionReaction = "clubs_reaction", ActionActivity = "clubs_activity_feed",
        ActionNotification = "clubs_notification", Version = "v2";

    /// <summary>
    /// The chat's own events send empty strings where they have no detail or reason; those of the
    /// other areas leave them null.
    /// </summary>
    public void SendMainUIExpand(string? clubId) => Send(ActionChat, "expand", clubId, "", "");

    public void SendMainUIShrink(string? clubId) => Send(ActionChat, "shrink", clubId, "", "");

    /// <summary>
    /// The one event with a reason: the error goes into the slot after the text. The text is passed
    /// on as it comes, so any cleaning has to be done by the caller.
    /// </summary>
    public void SendChatFailed(string? clubId, string cleanedContent, string? error) => Send(ActionChat, "send_failed", clubId, cleanedContent, error);

    public void SendChatSuccess(string? clubId, string cleanedContent) => Send(ActionChat, "sent", clubId, cleanedContent, "");

    public void SendAddNote(string? clubId) => Send(ActionNotes, "add_note", clubId);

    public void SendRearrangeNote(string? clubId) => Send(ActionNotes, "rearrange_note", clubId);

    public void SendEditNote(string? clubId, string? text) => Send(ActionNotes, "edit_note", clubId, text);

    public void SendDeleteNote(string? clubId, string? text) => Send(ActionNotes, "delete_note", clubId, text);

    public void SendAddReaction(string? clubId, string reactionKind) => Send(ActionReaction, "add_reaction", clubId, reactionKind);

    public void SendRemoveReaction(string? clubId, string reactionKind) => Send(ActionReaction, "remove_reaction", clubId, reactionKind);

    /// <summary>
    /// Sent for news that has newly arrived, whether or not the list is open;
    /// ChatV2ClubActivityController calls it once for each added slot. The "show" event below is a
    /// separate one.
    /// </summary>
    public void SendActivityReceived(string? clubId, string? activity) => Send(ActionActivity, "received", clubId, activity);

    public void SendActivityExpanded(string? clubId) => Send(ActionActivity, "expand", clubId);

    public void SendActivityCollapsed(string? clubId) => Send(ActionActivity, "collapse", clubId);

    public void SendActivityUIListItemCreated(string? clubId, string? activity) => Send(ActionActivity, "show", clubId, activity);

    public void SendNotificationUIShown(string? clubId, string? notification) => Send(ActionNotification, "show", clubId, notification);

    public void SendNotificationUIHidden(string? clubId) => Send(ActionNotification, "hide", clubId);

    public void SendNotesUIListItemCreated(string? clubId, string? content) => Send(ActionNotes, "show", clubId, content);

    /// <summary>
    /// The club's id comes third here but goes after detail and reason in the event. They are all
    /// strings, so the compiler won't notice if two of them are swapped.
    /// </summary>
    private static void Send(string action, string what, string? clubId, string? detail = null, string? reason = null) =>
        UIAnalyticHelper.SendLegacyUIEvent(action, what, detail, reason, clubId, value_varchar6: Version);
}
