/*
 * Sits between the chat's feeds and the network. Messages and news are fetched through
 * ChatManager, told apart by the type "chat" or "system", while reading marks and reactions go
 * through a network object of its own. The time of the latest reaction is taken from one reply and
 * sent with the next request for messages. Reactions gather in a list that a delayed sequence
 * empties and sends.
 */
using System.Collections;

/// <summary>Fetches messages with what is new in older ones, and sends the player's reactions, those of a second together.</summary>
public sealed class ChatV2Manager
{
    /// <summary>
    /// In seconds, counted from the first tap; later taps don't prolong it.
    /// </summary>
    private const float DurationToCacheSelectedReactions = 1;

    private readonly ChatV2Network _v2Network = new();
    private readonly List<ChatV2ReactionModel> _cachedReactions = [];
    private CoroutineHandle? _postReactionsCoro;
    private string? _latestChatReactionTimestamp;

    /// <summary>What is fetched now wouldn't know of them.</summary>
    public bool IsPostingReactions => _postReactionsCoro is { IsDone: false };

    private static string? UserId => Services.Of<IPlayerData>().userId;

    public void GetChatMessages(string? conversationId, int number, string? cursorStr, bool latestOnly, string? lastestMsgId,
        Action<ChatMessagesPagingModel?, ChatOperationError?>? handler, bool reactions) =>
        ChatManager.Inst.GetMessages(conversationId, number, cursorStr, latestOnly, lastestMsgId, (page, error) =>
        {
            // A failed fetch, or a reply without a time, keeps the old one, so the next request
            // still asks from the last known point. It is stored before the handler runs, so that
            // a fetch started there already uses it.
            if (!string.IsNullOrEmpty(page?.latestChatReactionTimestamp))
                _latestChatReactionTimestamp = page.latestChatReactionTimestamp;
            handler?.Invoke(page, error);
        }, "chat", _latestChatReactionTimestamp, reactions);

    public void GetSystemMessages(string? conversationId, int number, string? cursorStr, bool latestOnly, string? lastestMsgId,
        Action<ChatMessagesPagingModel?, ChatOperationError?>? handler) =>
        ChatManager.Inst.GetMessages(conversationId, number, cursorStr, latestOnly, lastestMsgId, handler, "system", null);

    public void UpdateLastReadMsgV2(string? conversationId, string? msgId, string? sysId, Action<PlayerLastReadMsgModelV2?, ChatOperationError?>? handler) =>
        _v2Network.UpdateLastReadV2(UserId, conversationId, msgId, sysId, ChatManager.Answer(handler));

    /// <param name="selected">Whether the reaction is given or taken back.</param>
    public void PostReaction(string? msgId, string reactionType, bool selected, string? msgType)
    {
        var ticks = Services.Of<ICurrentTimeService>().UnshiftedNow.Ticks;
        _cachedReactions.Add(new ChatV2ReactionModel { msgId = msgId, reactionType = reactionType, msgType = msgType, clientTicks = ticks, state = selected });
        // While a sequence waits, a tap only joins the list: taps at 0 and 0.6 seconds leave
        // together after 1 second.
        if (!IsPostingReactions)
            _postReactionsCoro = UpdateMgr.Inst.StartSequence(DoPostReactions());
    }

    private IEnumerator DoPostReactions()
    {
        yield return DurationToCacheSelectedReactions;
        // Copied because the next line empties the shared list, which would empty the request's
        // too.
        List<ChatV2ReactionModel> taps = [.. _cachedReactions];
        _cachedReactions.Clear();
        // Asked only after the wait, since the player may have left his club meanwhile; his taps
        // are then dropped.
        if (ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() is { Length: > 0 } club)
            _v2Network.PostReactions(UserId, club, taps, null);
        else
            HOKU.Warn("Player already left the club", HOKU.Topic.CLUB_COMMUNICATION);
    }
}
