/// <summary>Knows whose chat is shown, fetches what is new, and sends what the player writes.</summary>
public sealed class ChatV2MainController(IChatV2CfgDBWrapper _config, IPlayerDataService _playerData, ChatV2Manager _chatManager, ClubsOperationManager _clubManager,
    IHardwareEventUtils hardwareEventUtils, IChatV2Analytics _analytics, ITimeUtils _timeUtils) : MonobehaviorViewController<ChatV2MainView>
{
    private readonly BackButtonGuard backButton = new(hardwareEventUtils, "Club Chat Main Screen");
    private string? _clubId;
    private DateTime lastUpdate;
    private int _updateDelayInSec = 15;

    private ChatV2ClubChatController Messages => _view!.chatView!.Controller;

    private ChatV2ClubActivityController News => _view!.activityView!.Controller;

    /// <summary>Shows the button at the edge if the player is in a club.</summary>
    public void TryShowChatTray()
    {
        if (!_config.DataLoaded)
        {
            ResetUIAndData(null);
            return;
        }
        if (_playerData.UserId is not { Length: > 0 } player)
            return;
        _clubManager.GetClubByUserId(player, (club, error) =>
        {
            if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
                return;
            _clubId = club?.clubId;
            if (club == null || _destroyed || Lorvane.Inst is { isPlayingCutScene: true })
                return;
            _view!.ShowClub(club);
        });
    }

    public void OnClickOpen()
    {
        _updateDelayInSec = _config.UpdateIntervalUIOpen;
        Messages.LoadFromCache();
        _view!.chatView!.ScrollToBottom(null);
        News.RefreshUI();
        TryShowChatTray();
        backButton.Listen(_view.Leave);
        _analytics.SendMainUIExpand(_clubId);
    }

    public void OnClickClose()
    {
        _updateDelayInSec = _config.UpdateIntervalUIClosed;
        _chatManager.UpdateLastReadMsgV2(_clubId, Messages.LatestMsgId, News.LatestMsgId, null);
        Messages.UpdateLastReadMsgId();
        Messages.ResetUI();
        News.UpdateLastReadMsgId();
        News.ResetUI();
        backButton.Release();
        _analytics.SendMainUIShrink(_clubId);
    }

    public void OnSubmitChat(string content)
    {
        var cleaned = BadWordManager.ReplaceAll(content, CustomWordFilters.chat);
        if (string.IsNullOrWhiteSpace(cleaned))
            return;
        _view!.chatView!.ScrollToBottom(null);
        // The look for the club may have had no answer.
        var club = _clubId ??= _clubManager.GetMyCachedClubIdWithoutNetworkCall();
        ChatManager.Inst.PostMessage(cleaned, club, Guid.NewGuid().ToString(), (_, error) =>
        {
            if (error == null)
            {
                _analytics.SendChatSuccess(club, cleaned);
                if (!_destroyed && club == _clubId)
                    Messages.UpdateMsg(club!, _view.OnReceivedNewMsg);
                return;
            }
            _analytics.SendChatFailed(club, cleaned, error.code);
            if (!_destroyed)
                _view.GiveBack(content);
            Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
        });
    }

    protected override void ViewRegistered()
    {
        _clubManager.onSuccessfullyCreatedClub += OnJoinOrCreateClub;
        _clubManager.onSuccessfullyJoinedClub += OnJoinOrCreateClub;
        _clubManager.onSuccessfullyLeftClub += ResetUIAndData;
        _view!.OnViewTick += UpdateWithDelay;
        _updateDelayInSec = _config.UpdateIntervalUIClosed;
    }

    protected override void ViewDestroyed()
    {
        _clubManager.onSuccessfullyCreatedClub -= OnJoinOrCreateClub;
        _clubManager.onSuccessfullyJoinedClub -= OnJoinOrCreateClub;
        _clubManager.onSuccessfullyLeftClub -= ResetUIAndData;
        backButton.Release();
    }

    private void OnJoinOrCreateClub(ClubModel club)
    {
        Forget();
        TryShowChatTray();
    }

    /// <summary>The player has left his club.</summary>
    private void ResetUIAndData(ClubModel? club)
    {
        _view!.ResetUI();
        Forget();
        _view.Unload();
    }

    private void Forget()
    {
        _clubId = null;
        lastUpdate = default;
        Messages.ResetUI();
        Messages.ResetData();
        News.ResetUI();
        News.ResetData();
    }

    private void UpdateWithDelay()
    {
        var now = _timeUtils.NowUTC;
        if (now - lastUpdate < TimeSpan.FromSeconds(_updateDelayInSec))
            return;
        lastUpdate = now;
        // What comes now wouldn't know of the reactions that are still to be sent.
        if (!_config.DataLoaded || string.IsNullOrEmpty(_clubId) || _chatManager.IsPostingReactions)
            return;
        Messages.UpdateMsg(_clubId, _view!.OnReceivedNewMsg);
        News.UpdateMsg(_clubId, _view.OnReceivedNewMsg);
    }
}
