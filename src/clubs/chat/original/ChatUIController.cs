/// <summary>
/// The first form of the chat: messages and news in one list, the newest on top. What the player writes stands there at once; what the server didn't
/// take can be sent again.
/// </summary>
public class ChatUIController : ClubChatScreen
{
    private const string ReportAction = "clubs_chat", ReportVersion = "v1";

    /// <summary>Seconds between two looks for news.</summary>
    public int autoPollInterval = 5;
    public int autoPollIntervalClosed = 60;
    public int maxNumChatEntry = 64;

    public GameObject? entryTemplate;
    public ScrollView? list;
    public GameObject? emptyObj;
    public GameObject? loadingGO;

    /// <summary>On the closed chat.</summary>
    public Animator? unreadBubble;

    /// <summary>Leads up to the news while the player reads further down.</summary>
    public Animator? newMessagesButton;

    private readonly ChatMessageCache messages = new();
    private readonly List<ChatEntryItemUI> clubMsgEntryUIs = [];
    private readonly BackButtonGuard backButton = new(Services.Of<IHardwareEventUtils>(), "ChatUI");
    private ClubsOperationManager clubs = null!;
    private ClubModel? curClub;
    /// <summary>
    /// Leads to messages older than those held. While it is null, Fetch takes a request without a
    /// cursor for the club's first.
    /// </summary>
    private string? cursorStr;
    /// <summary>
    /// The newest id that the server is known, or was last told, to hold as read. It keeps
    /// UpdateLastReadMsg from sending the same id again.
    /// </summary>
    private string? lastReadMsgId;
    /// <summary>
    /// Ticks since the last fetch began. With an interval of 5 the sixth Tick fetches.
    /// </summary>
    private int pollTimer;
    private bool isPolling;
    /// <summary>
    /// Set when a request for older messages is answered with NOT_FOUND; it holds until Forget.
    /// </summary>
    private bool noMoreMsg;
    /// <summary>
    /// Shows the bubble after joining even without news, until the chat is opened.
    /// </summary>
    private bool forceShowBubbleOnceAfterJoiningClub;

    /// <summary>The newest first.</summary>
    public IReadOnlyList<ChatV2MessageSlotModel> Messages => messages.Slots;

    private static PlayerData Player => PlayerData.GetPlayerData();

    private bool IsOpen => screen!.ActiveSelf;

    private bool IsAtTop => list!.VerticalNormalizedPosition > 0.95f;

    /// <summary>
    /// Messages count until ShowRows has drawn them and taken their status away. The player's own
    /// don't count, but system messages do, whoever's id they carry.
    /// </summary>
    private bool HasNews => messages.Slots.Any(static slot => slot.Status == ChatV2SlotStatus.NewMessage && (slot.Msg.sysMsg || slot.Msg.userId != Player.userId));

    public override void TryShowChatTray()
    {
        if (Player.userId is { Length: > 0 } player)
            clubs.GetClubByUserId(player, (club, error) =>
            {
                // NOT_FOUND only says that the player has no club, so it isn't logged.
                if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
                    HOKU.Error("Getting club information error in chat UI.", HOKU.Topic.CLUBS, error.ToString());
                if (club == null || !this.Exists() || Lorvane.Inst is { isPlayingCutScene: true })
                    return;
                // For the same club the messages are kept. Forget also empties curClub, so it must
                // run before the new club is set.
                if (club.clubId != curClub?.clubId)
                    Forget();
                curClub = club;
                ShowClub(club);
                Fetch(null);
            });
    }

    /// <summary>Wired to the button that leads to the newest message.</summary>
    public void NewMessageButtonClicked()
    {
        list!.VerticalNormalizedPosition = 1;
        UpdateMessageUIs(true);
    }

    public void ResendButtonClicked(ChatV2MessageSlotModel slot)
    {
        // The slot and its clientTmpMsgId stay the same, so the second try goes out under the id
        // of the first.
        messages.MoveUp(slot);
        Post(slot, null);
    }

    protected override void RegisterController()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        clubs = ClubsOperationManager.Inst;
        // Creating a club counts as joining it. Each handler added here must be taken off in
        // OnDestroyed, or the managers would go on calling a destroyed screen.
        clubs.onSuccessfullyCreatedClub += OnSuccessfullyJoinedClub;
        clubs.onSuccessfullyJoinedClub += OnSuccessfullyJoinedClub;
        clubs.onSuccessfullyLeftClub += OnSuccessfullyLeftClub;
        ChatManager.Inst.onGetMessageAuthFailed += OnGetMessageAuthFailed;
        list!.ScrollingChanged += OnScrollingChanged;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        clubs.onSuccessfullyCreatedClub -= OnSuccessfullyJoinedClub;
        clubs.onSuccessfullyJoinedClub -= OnSuccessfullyJoinedClub;
        clubs.onSuccessfullyLeftClub -= OnSuccessfullyLeftClub;
        ChatManager.Inst.onGetMessageAuthFailed -= OnGetMessageAuthFailed;
        backButton.Release();
    }

    protected override void Opened()
    {
        // Must be cleared before UpdateMessageUIs, which would otherwise play the bubble again.
        forceShowBubbleOnceAfterJoiningClub = false;
        backButton.Listen(Leave);
        UpdateMessageUIs(true);
        list!.VerticalNormalizedPosition = 1;
        Report("expand");
    }

    protected override void Closed()
    {
        backButton.Release();
        Report("shrink");
    }

    protected override void Tick()
    {
        // While a request runs the timer stands still, and Fetch sets it back to 0.
        if (!isPolling && ++pollTimer > (IsOpen ? autoPollInterval : autoPollIntervalClosed))
            Fetch(null);
    }

    protected override void Send(string text)
    {
        var cleaned = BadWordManager.ReplaceAll(text, CustomWordFilters.chat);
        // Asked after the filter, so what has become blank isn't sent either.
        if (string.IsNullOrWhiteSpace(cleaned))
            return;
        if (curClub == null)
        {
            HOKU.Error("curClub is null, but we are sending message!", HOKU.Topic.CLUBS);
            return;
        }
        // The slot enters the cache before it is posted, so the row stands there at once. The
        // cleaned words are shown and sent; the typed ones go to the report.
        Post(messages.AddOwn(new ChatMessageModel
        {
            content = cleaned, conversationId = curClub.clubId, userId = Player.userId, picId = Player.picId, facebookId = Player.facebookId, username = Player.playerName,
            isMVP = Services.Of<IChatUIService>().IsUserClubMVP(Player.clubMVPPlayerData), clientTmpMsgId = Guid.NewGuid().ToString(),
        }), text);
    }

    /// <param name="typed">Null when it is sent again, which isn't reported.</param>
    private void Post(ChatV2MessageSlotModel slot, string? typed)
    {
        // Set before the rows are redrawn, so that a message sent again loses its resend button.
        slot.Status = ChatV2SlotStatus.SentPending;
        slot.Msg.lastUpdate = ChatMessageModel.Now;
        NewMessageButtonClicked();
        ChatManager.Inst.PostMessage(slot.Msg.content!, slot.Msg.conversationId, slot.Msg.clientTmpMsgId!, (_, error) =>
        {
            // Comes before the check below, so the outcome is reported even if the screen is gone.
            if (typed != null)
                Report(error == null ? "sent" : "send_failed", typed, error?.code ?? "");
            if (!this.Exists())
                return;
            // On success the slot stays SentPending: the fetched page brings the server's copy,
            // and the cache then drops the pending one.
            if (error == null)
                Fetch(null);
            else
                slot.Status = ChatV2SlotStatus.Failure;
            UpdateMessageUIs(true);
        });
    }

    /// <param name="cursor">Leads to older messages; null for new ones.</param>
    private void Fetch(string? cursor)
    {
        if (curClub?.clubId is not { } club)
            return;
        (isPolling, pollTimer) = (true, 0);
        // Both are read before the request, because the answer may change cursorStr and the cache.
        var (latest, isFirst) = (messages.LatestMsgId, cursor == null && cursorStr == null);
        // The first page and older ones have the usual fetch size, a look for news up to
        // maxNumChatEntry. Only newer messages are asked for if there is no cursor and a newest id
        // is known.
        ChatManager.Inst.GetMessages(club, isFirst || cursor != null ? ClubsCfg.Inst!.chatMessageFetchSize : maxNumChatEntry, cursor, cursor == null && latest != null, latest, (page, error) =>
        {
            isPolling = false;
            // An answer for a club that the player has left is dropped. isPolling is cleared
            // before that, so polling goes on.
            if (!this.Exists() || curClub?.clubId != club)
                return;
            loadingGO!.SetActive(false);
            noMoreMsg |= cursor != null && error?.code == ZOZNetworkError.NOT_FOUND;
            if (error is { IsFault: true })
                HOKU.Error($"Error in fetching messages {error.message}", HOKU.Topic.CLUBS);
            if (page == null)
                return;
            // Must come before messages.Add, so that the local messages enter the cache with the
            // page.
            if (cursor == null)
                ChatManager.Inst.MoveLocalMessagesTo(page, club);
            // A look for news leaves the cursor alone, as it has to go on from the oldest messages
            // held.
            if (isFirst || cursor != null)
                cursorStr = page.cursorStr;
            lastReadMsgId = page.lastReadMsg?.msgId ?? lastReadMsgId;
            messages.Add(page);
            // Older messages are drawn at once, though the player is far from the top: he has
            // scrolled down to get them.
            UpdateMessageUIs(cursor != null);
        });
    }

    private void OnScrollingChanged(bool isScrolling)
    {
        // Older messages are fetched when the list rests within the lowest 2% and a cursor is
        // known. No more are asked for once maxNumChatEntry messages are held.
        if (isScrolling || isPolling || noMoreMsg || string.IsNullOrEmpty(cursorStr) || messages.Slots.Count >= maxNumChatEntry || list!.VerticalNormalizedPosition > 0.02f)
            return;
        loadingGO!.SetActive(true);
        Report("fetch_history");
        Fetch(cursorStr);
    }

    /// <param name="forceRefresh">Otherwise nothing moves under the eyes of who reads further down.</param>
    private void UpdateMessageUIs(bool forceRefresh)
    {
        // True if the chat is open, the player reads further down and nobody insists. The rows
        // then stay, and the button shows if there is news.
        var isKept = IsOpen && !forceRefresh && !IsAtTop;
        Play(newMessagesButton!, isKept && HasNews);
        if (IsOpen && !isKept)
        {
            ShowRows([.. messages.Slots.Take(maxNumChatEntry)]);
            UpdateLastReadMsg();
        }
        // Comes after ShowRows, which turns what it draws from NewMessage into Default. In a
        // closed chat nothing is drawn, so the news keeps the bubble up.
        Play(unreadBubble!, forceShowBubbleOnceAfterJoiningClub || HasNews);
    }

    private void ShowRows(List<ChatV2MessageSlotModel> slots)
    {
        // Rows are added but not destroyed here. After 64 messages a club with 3 leaves 61 rows
        // hidden for later use.
        while (clubMsgEntryUIs.Count < slots.Count)
            clubMsgEntryUIs.Add(Instantiate(entryTemplate!, list!.Content).GetComponent<ChatEntryItemUI>()!);
        for (var i = 0; i < clubMsgEntryUIs.Count; i++)
        {
            clubMsgEntryUIs[i].GameObject.SetActive(i < slots.Count);
            if (i >= slots.Count)
                continue;
            clubMsgEntryUIs[i].Setup(slots[i]);
            // What has been drawn is no longer news. Pending and failed slots keep their status,
            // on which the resend button and the cache depend.
            if (!slots[i].IsUnconfirmed)
                slots[i].Status = ChatV2SlotStatus.Default;
        }
        emptyObj!.SetActive(slots.Count == 0);
    }

    private void UpdateLastReadMsg()
    {
        if (messages.LatestMsgId is not { } latest || latest == lastReadMsgId)
            return;
        // Set before the server answers, so that a redraw meanwhile doesn't send the same id
        // again.
        lastReadMsgId = latest;
        ChatManager.Inst.UpdateLastReadMsg(curClub!.clubId, latest, static (_, error) =>
        {
            if (error != null)
                HOKU.Error($"Updating last read msg error! {error.message}", HOKU.Topic.CLUBS);
        });
    }

    private static void Play(Animator mark, bool isShown)
    {
        var (state, rest) = isShown ? ("show", "idle") : ("hide", "exit");
        if (!AnimatorHelper.IsAnimationStatePlaying(mark, state) && !AnimatorHelper.IsAnimationStatePlaying(mark, rest))
            AnimatorHelper.PlayAnimation(mark, state);
    }

    private void OnSuccessfullyJoinedClub(ClubModel club)
    {
        forceShowBubbleOnceAfterJoiningClub = true;
        TryShowChatTray();
    }

    private void OnSuccessfullyLeftClub(ClubModel? club)
    {
        ResetUI();
        Forget();
        Unload();
    }

    /// <summary>The club has let the player go. Who plays hears of it when he comes back.</summary>
    private void OnGetMessageAuthFailed(string? clubId)
    {
        // Word of another club is ignored. With the chat closed during a game nothing happens yet:
        // curClub stays, so a later fetch can bring the refusal again.
        if (curClub == null || curClub.clubId != clubId || !IsOpen && Lorvane.Inst is { isPlayingGame: true })
            return;
        // Empties curClub, so polling stops and a second refusal opens no second dialog.
        Forget();
        Services.Of<IGenericDialogManager>().Alert(ClubsText.GENERAL_CLUB_SUCCESS_TITLE, ClubsText.CLUB_KICK_NOTIFY, callback_: clubs.TryTriggerOnSuccessfullyLeftClub);
    }

    /// <summary>
    /// isPolling is cleared too, so that Tick needn't wait for the old club's answer.
    /// </summary>
    private void Forget()
    {
        (curClub, cursorStr, lastReadMsgId, noMoreMsg, isPolling) = (null, null, null, false, false);
        messages.Clear();
    }

    private void Report(string what, string text = "", string reason = "")
    {
        // Without a club nothing is sent, so a report has to come before Forget.
        if (curClub != null)
            UIAnalyticHelper.SendLegacyUIEvent(ReportAction, what, text, reason, curClub.clubId, value_varchar6: ReportVersion);
    }
}
