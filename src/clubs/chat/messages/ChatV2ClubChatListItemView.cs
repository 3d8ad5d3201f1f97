/// <summary>A member's message.</summary>
public class ChatV2ClubChatListItemView : Component
{
    /// <summary>Between the bubble's edge and its words, both sides together.</summary>
    private const float Padding = 36;

    /// <summary>Above and below the words, and the least height.</summary>
    private const float BesideWords = 76, LeastHeight = 114;

    /// <summary>Whether it shows the player's own messages.</summary>
    public bool isOwn;
    public ChatV2ReactionView? reactionView;
    public Label? nameTxt;
    public Label? msgTxt;
    public Label? timestampTxt;
    public UserPortraitUIController? portrait;

    /// <summary>As wide as the words need it.</summary>
    public RectTransform? bubble;

    private ChatMessageModel? _chat;
    /// <summary>
    /// The dictionary last given to reactionView, kept for comparison in Refresh.
    /// </summary>
    private Dictionary<string, List<string>>? shownReactions;
    /// <summary>
    /// The bubble's width before it was first fitted. FitBubble overwrites the width, so the limit
    /// has to be remembered.
    /// </summary>
    private float? widest;

    public string? MsgId => _chat?.messageId;

    public void Setup(ChatV2MessageSlotModel slot)
    {
        // Compares the objects, not their ids. For the same message the words, name and portrait
        // stay, and only Refresh runs.
        var isOther = _chat != slot.Msg;
        _chat = slot.Msg;
        if (isOther)
        {
            var isNews = _chat is { sysMsg: true, IsLocal: false };
            msgTxt!.Text = isNews ? ChatTexts.News(_chat) : ChatTexts.Plain(_chat.content);
            nameTxt!.Text = isNews ? "" : string.IsNullOrWhiteSpace(_chat.username) ? ChatTexts.GuestName : _chat.username;
            // Measures the words and the name, so both must be set before.
            FitBubble();
            SetPortrait(_chat);
            UpdatePlayerSelectedReactions();
        }
        Refresh();
    }

    /// <summary>Reactions may have come, and time has passed.</summary>
    public void Refresh()
    {
        // Compares references, not contents: a dictionary that came with a page is redrawn, a
        // player added to the one already shown is not noticed here.
        if (_chat!.reactions != shownReactions)
            UpdatePlayerSelectedReactions();
        UpdateTimestamp();
    }

    /// <summary>For lists that don't measure their rows.</summary>
    public void FitHeight()
    {
        var own = GameObject.RectTransform;
        // Words 20 high would give 96, so the row gets 114; words 60 high give 136.
        own.SizeDelta = own.SizeDelta with { y = Math.Max(LeastHeight, msgTxt!.PreferredHeight + BesideWords) };
    }

    private void UpdateTimestamp() => timestampTxt!.Text = ChatTexts.Age(_chat?.lastUpdate);

    /// <summary>Wired to the portrait.</summary>
    public void OnPortraitClicked()
    {
        // The pattern also fails for a null userId, so a message without a sender opens no
        // profile.
        if (_chat is { IsLocal: false, userId.Length: > 0 })
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(_chat.facebookId, _chat.userId, PlayerProfileSource.ClubInfo));
    }

    private void UpdatePlayerSelectedReactions()
    {
        shownReactions = _chat!.reactions;
        reactionView!.GameObject.SetActive(!_chat.IsLocal && Services.Of<IChatV2CfgDBWrapper>().IsReactionEnabled);
        reactionView.Setup(_chat.reactions, _chat.orderOfReactions, _chat.messageId);
    }

    private void SetPortrait(ChatMessageModel message)
    {
        // A local message shows the club's icon. If no club is known, it goes on to the picture
        // below.
        if (message.IsLocal && ClubsCachedDataCenter.Inst.MyClub is { } club)
        {
            portrait!.SetSprite(ClubIconData.Inst.OrNull()?.FindSprite(club.iconId), club.iconId);
            return;
        }
        // A system message may bring its own icon, which then goes before the sender's picture.
        var picture = message.sysMsg && !string.IsNullOrEmpty(message.sysIconId) ? message.sysIconId : message.picId;
        PortraitCollectionData.Inst.OrNull()?.GetSpriteById(picture, sprite =>
        {
            // The sprite may come when the row is gone or shows another message, which would then
            // get the wrong portrait.
            if (this.Exists() && _chat == message)
                portrait!.SetSprite(sprite, picture, enableCrown: message.isMVP);
        }, message.facebookId, this);
    }

    private void FitBubble()
    {
        var most = widest ??= bubble!.SizeDelta.x;
        // On another member's row, words 200 wide and a name 120 wide give 236. If the bubble was
        // 400 wide at first, words 500 wide give 400. The player's own rows leave the name out.
        bubble!.SizeDelta = bubble.SizeDelta with { x = Math.Min(most, Math.Max(msgTxt!.PreferredWidth, isOwn ? 0 : nameTxt!.PreferredWidth) + Padding) };
    }
}
