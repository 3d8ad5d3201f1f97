using static ChatCfgDBV2;

/// <summary>The reactions to a message, with the button that offers more of them. A tap gives one or takes it back.</summary>
public class ChatV2ReactionView : Component
{
    private const string MsgType = "chat";
    private const float LeavingSeconds = 0.2f;

    public JukeboxSFXCaller? jukebox;
    public Transform? addBtn;
    public Transform? content;
    public GameObject? listItem;
    public ChatV2ReactionPopupView? popup;

    private readonly Dictionary<ReactionKind, ChatV2ReactionListItemView> _reactionDict = [];
    private readonly Stack<ChatV2ReactionListItemView> spare = [];
    private string? _msgId;

    private static string UserId => Services.Of<IPlayerDataService>().UserId ?? "";

    /// <summary>For a row that shows another message now.</summary>
    public void Setup(Dictionary<string, List<string>>? reactions, string[]? reactionsOrder, string? msgId)
    {
        if (_msgId != msgId)
            popup!.Dismiss();
        _msgId = msgId;
        foreach (var item in _reactionDict.Values)
            PutAway(item);
        _reactionDict.Clear();
        foreach (var name in reactionsOrder ?? [])
            if (reactions?.GetValueOrDefault(name) is { Count: > 0 } players && Enum.TryParse<ReactionKind>(name, true, out var kind) && !_reactionDict.ContainsKey(kind))
                CreateReaction(kind, players, false);
    }

    public void OnClickReactionIcon(ReactionKind kind)
    {
        var item = _reactionDict.GetValueOrDefault(kind);
        var selected = item?.IsSelected != true;
        if (item == null)
            CreateReaction(kind, [UserId], true);
        else if (selected)
            item.IncreaseReaction();
        else if (item.DecreaseReaction() < 1)
            RemoveReaction(kind);
        jukebox!.PlaySFX("SFX_ButtonDown");
        Locator.Inst.GetRequiredService<ChatV2Manager>().PostReaction(_msgId, kind.ToString(), selected, MsgType);
        Tell(kind, selected);
    }

    private void CreateReaction(ReactionKind kind, List<string> players, bool withAnim)
    {
        var item = spare.Count > 0 ? spare.Pop() : Instantiate(listItem!, content).GetComponent<ChatV2ReactionListItemView>()!;
        item.GameObject.SetActive(true);
        item.Transform.SetAsLastSibling();
        addBtn!.SetAsLastSibling();
        item.Setup(this, kind, players, withAnim);
        _reactionDict[kind] = item;
    }

    private void RemoveReaction(ReactionKind kind)
    {
        _reactionDict.Remove(kind, out var item);
        Destroy(item!.GameObject, LeavingSeconds);
    }

    private void PutAway(ChatV2ReactionListItemView item)
    {
        item.GameObject.SetActive(false);
        spare.Push(item);
    }

    private void Tell(ReactionKind kind, bool selected)
    {
        var clubId = ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall();
        var (messages, analytics) = ((ClubChatScreen.Inst as ChatV2MainView)?.chatView!.Controller, Services.Of<IChatV2Analytics>());
        if (selected)
        {
            messages?.AddReactionDataLocally(_msgId, kind);
            analytics.SendAddReaction(clubId, kind.ToString());
        }
        else
        {
            messages?.RemoveReactionDataLocally(_msgId, kind);
            analytics.SendRemoveReaction(clubId, kind.ToString());
        }
    }
}
