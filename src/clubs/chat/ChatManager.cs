/// <summary>The club's chat as the rest of the game knows it: whichever generation of its screen is on, this shows and hides it, and sends and fetches messages.</summary>
public sealed class ChatManager
{
    /// <summary>When the player last wrote something, as the server told it.</summary>
    public const string LAST_CHAT_UPDATE_TIME_ID = "LAST_CHAT_UPDATE_TIME";

    /// <summary>The newest first.</summary>
    private readonly List<ChatMessageModel> localMessages = [];

    /// <summary>The server lets nobody read the chat of a club to which he doesn't belong. Told with the club's id.</summary>
    public event Action<string?>? onGetMessageAuthFailed;

    public static ChatManager Inst => Locator.Inst.GetRequiredService<ChatManager>();

    private static PlayerData Player => PlayerData.GetPlayerData();

    /// <summary>Shows the way to the chat if the screen has a place for it. The form that the configuration asks for takes the place of any other.</summary>
    public void TryShow()
    {
        if (!Services.Of<IHUDStateMachine>().IsButtonAllowedToShow("ClubChat"))
            return;
        var config = Services.Of<IChatV2CfgDBWrapper>();
        var form = config.IsV21Enabled ? typeof(ChatV21MainView) : config.IsEnabled ? typeof(ChatV2MainView) : typeof(ChatUIController);
        if (ClubChatScreen.Inst is { } other && other.GetType() != form)
        {
            other.ResetUI();
            other.Unload();
        }
        Sole<ClubChatScreen>.Bring(PrefabInstance.FindByType(form), static chat => chat.OrNull()?.TryShowChatTray());
    }

    public void TryHide() => ClubChatScreen.Inst?.ResetUI();

    public bool IsShowing() => ClubChatScreen.Inst?.IsShowing == true;

    public void TryEnableChatTrayButtonInteractable() => ClubChatScreen.Inst?.ToggleChatTrayButtonInteractable(true);

    public void TryDisableChatTrayButtonInteractable() => ClubChatScreen.Inst?.ToggleChatTrayButtonInteractable(false);

    /// <summary>A line that only this player sees. It comes with the next messages of his club.</summary>
    public void AddLocalMessage(string name, string body) => localMessages.Insert(0, ChatMessageModel.CreateLocal(ClubsCachedDataCenter.Inst.MyClubId, name, body));

    /// <summary>What was meant for a club that the player has left is dropped.</summary>
    public void MoveLocalMessagesTo(ChatMessagesPagingModel page, string clubId)
    {
        page.messages = [.. localMessages.Where(message => message.conversationId == clubId), .. page.messages ?? []];
        localMessages.Clear();
    }

    public void PostMessage(string content, string? conversationId, string clientTmpMsgId, Action<ChatMessageModel?, ChatOperationError?>? handler) =>
        ChatNetwork.Inst.PostMessage(Player.userId, Player.facebookId, Player.picId, Services.Of<IChatUIService>().IsUserClubMVP(Player.clubMVPPlayerData),
            Player.playerName, conversationId, clientTmpMsgId, content, Answer<ChatMessageModel>((message, error) =>
            {
                if (message != null)
                    FlagInventory.Inst?.SetString(LAST_CHAT_UPDATE_TIME_ID, message.lastUpdate ?? "", true);
                handler?.Invoke(message, error);
            }));

    public void GetMessages(string? conversationId, int number, string? cursorStr, bool latestOnly, string? lastestMsgId,
        Action<ChatMessagesPagingModel?, ChatOperationError?>? handler, string msgType = "", string? lastReactionTimestamp = "", bool reactions = false) =>
        ChatNetwork.Inst.GetMessages(conversationId, Player.userId, Answer<ChatMessagesPagingModel>((page, error) =>
        {
            if (error?.code == ZOZNetworkError.AUTH_FAIL)
            {
                onGetMessageAuthFailed?.Invoke(conversationId);
                // A late answer may be about a club that the player has left himself.
                if (conversationId == ClubsCachedDataCenter.Inst.MyClubId)
                    ClubsOperationManager.Inst.GetClubByUserId(Player.userId ?? "", null, true);
            }
            handler?.Invoke(page, error);
        }), cursorStr, latestOnly, number, lastestMsgId, msgType, lastReactionTimestamp, reactions);

    public void UpdateLastReadMsg(string? conversationId, string? msgId, Action<PlayerLastReadMsgModel?, ChatOperationError?>? handler) =>
        ChatNetwork.Inst.UpdateLastRead(Player.userId, conversationId, msgId, Answer(handler));

    /// <summary>The handler hears of a reply or of an error, never of both or neither.</summary>
    internal static Action<T?, ZOZNetworkError?> Answer<T>(Action<T?, ChatOperationError?>? handler) where T : class => (reply, error) =>
    {
        if (reply == null || error != null)
            handler?.Invoke(null, new ChatOperationError(error));
        else
            handler?.Invoke(reply, null);
    };
}
