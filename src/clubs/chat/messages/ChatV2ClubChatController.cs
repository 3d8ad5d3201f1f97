/*
 * Joins the feed of members' messages to a list view: the base class caches pages and decides when
 * to show them, this class makes the request, handles reactions and calls the view. A page goes
 * through Fetch, the cache, Learn and then Show. The methods for local reactions change the cached
 * message, which the rows hold too, but redraw nothing themselves.
 */
using static ChatCfgDBV2;

/// <summary>What the members of the club have written.</summary>
public sealed class ChatV2ClubChatController(IChatV2ClubChatView view, IChatV2CfgDBWrapper config, IPlayerData playerData, ChatV2Manager chatManager)
    : ChatFeed(config, chatManager)
{
    public static ChatV2ClubChatController Of(IChatV2ClubChatView view) =>
        new(view, Services.Of<IChatV2CfgDBWrapper>(), Services.Of<IPlayerData>(), Locator.Inst.GetRequiredService<ChatV2Manager>());

    public void LoadFromCache() => ShowKnown();

    public void ResetUI() => view.ResetUI();

    public bool IsCurrentPlayer(string? playerId) => playerId == playerData.userId;

    /// <summary>The server tells of the player's own taps only later.</summary>
    public void AddReactionDataLocally(string? msgId, ReactionKind kind)
    {
        if (Find(msgId) is not { } message)
            return;
        var name = kind.ToString();
        var players = (message.reactions ??= []).TryGetValue(name, out var known) ? known : message.reactions[name] = [];
        // A player stands once under each reaction, however often this is called.
        if (!players.Contains(playerData.userId!))
            players.Add(playerData.userId!);
        if (message.orderOfReactions?.Contains(name) != true)
            message.orderOfReactions = [.. message.orderOfReactions ?? [], name];
    }

    /// <summary>
    /// The name stays in orderOfReactions, even with no players left, so a reaction given again
    /// keeps its place.
    /// </summary>
    public void RemoveReactionDataLocally(string? msgId, ReactionKind kind) =>
        Find(msgId)?.reactions?.GetValueOrDefault(kind.ToString())?.Remove(playerData.userId!);

    protected override void Fetch(string clubId, bool latestOnly, Action<ChatMessagesPagingModel?, ChatOperationError?> handler) =>
        Manager.GetChatMessages(clubId, Config.ChatMessageFetchSize, null, latestOnly, LatestMsgId, (page, error) =>
        {
            // This must come before the handler, which puts the page into the cache.
            if (page != null)
                ChatManager.Inst.MoveLocalMessagesTo(page, clubId);
            handler(page, error);
        }, Config.IsReactionEnabled);

    protected override void Show(IReadOnlyList<ChatV2MessageSlotModel>? added) => view.CreateMsgUI(added, Messages.Slots, Config.MaxChatMessagesForUI);

    protected override void Learn(ChatMessagesPagingModel page)
    {
        // Messages that aren't cached are skipped. For the others both values are replaced whole,
        // and the new dictionary is what a row's Refresh notices.
        foreach (var changed in page.oldMessagesWithNewReactions ?? [])
            if (Find(changed.messageId) is { } message)
                (message.reactions, message.orderOfReactions) = (changed.reactions, changed.orderOfReactions);
    }

    private ChatMessageModel? Find(string? msgId) => Messages.Slots.FirstOrDefault(slot => slot.Msg.messageId == msgId)?.Msg;
}
