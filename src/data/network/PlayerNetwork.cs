using System.Collections;
using Halcyra.Utils.Json;

/// <summary>
/// Keeps the player's record in step with the backend: one request at a time fetches or posts it, and each answer is merged into it.
/// </summary>
public sealed partial class PlayerNetwork : IPlayerNetwork, IDisposable
{
    private const long initialBalance = 2500;
    private const float waitDuration = 20;
    private const string DEVICE_ID_KEY = "lorvane-device-id";

    private readonly IUpdateMgrService _updateMgrService;
    private readonly IIntegratedNetwork network;
    private readonly IPrivacyFlowStatus _privacyFlowStatus;
    private readonly IPlayerData _playerData;
    private readonly IFacebookService _facebookService;
    private readonly IAuthenticationService _authenticationService;
    private readonly MultiDeviceMgr.IMultiDeviceManagerFilter multiDeviceManagerFilter;
    private readonly IGetRequest _playerNetworkGetRequest;
    private readonly IPlayerModelManager playerModelManager;
    private readonly IPrivacyFlowManager privacyFlowManager;
    private readonly IGamePrefs gamePrefs;

    /// <summary>The request that owns the record.</summary>
    private Turn? inProgress;
    private bool isDestroyed;

    public PlayerNetwork(IUpdateMgrService updateMgrService, IIntegratedNetwork network, IPrivacyFlowStatus privacyFlowStatus, IPlayerData playerData,
        IFacebookService facebookService, IAuthenticationService authenticationService, MultiDeviceMgr.IMultiDeviceManagerFilter multiDeviceManagerFilter,
        IGetRequest playerNetworkGetRequest, IPlayerModelManager playerModelManager, IPrivacyFlowManager privacyFlowManager, IGamePrefs gamePrefs)
    {
        _updateMgrService = updateMgrService;
        this.network = network;
        _privacyFlowStatus = privacyFlowStatus;
        _playerData = playerData;
        _facebookService = facebookService;
        _authenticationService = authenticationService;
        this.multiDeviceManagerFilter = multiDeviceManagerFilter;
        _playerNetworkGetRequest = playerNetworkGetRequest;
        this.playerModelManager = playerModelManager;
        this.privacyFlowManager = privacyFlowManager;
        this.gamePrefs = gamePrefs;
        // What an earlier run had on its way is on its way no more.
        playerData.TakeCoinsBack();
        playerData.RegisterSyncHandler(HandleSyncToServerRequested);
    }

    public enum Result
    {
        SUCCESS = 0,
        FAILURE = 1,
        CANCEL = 2,
        INVALID_ACCESS_TOKEN = 3,
    }

    public static PlayerNetwork Inst => Locator.Inst.GetRequiredService<PlayerNetwork>();

    public bool FirstSyncComplete
    {
        get => multiDeviceManagerFilter.FirstSyncComplete;
        set => multiDeviceManagerFilter.FirstSyncComplete = value;
    }

    /// <summary>The record of the server has been taken over in this run.</summary>
    public bool initialLoadHasOccurred { get; private set; }

    public bool InitialLoadHasOccurred() => initialLoadHasOccurred;

    public void Post() => Post(null, true, true, false);

    public void Post(Action<Result>? handler, bool useUuid, bool useDeviceId, bool makeNewUser) =>
        _updateMgrService.StartSequence(DoPost(new Posting(handler, useUuid, useDeviceId, makeNewUser)));

    public void Get(Action<Result>? handler, bool updateHudCoins)
    {
        if (isDestroyed)
            throw new InvalidOperationException("Calling function on destroyed instance");
        _updateMgrService.StartSequence(DoGet(result =>
        {
            if (result == Result.SUCCESS)
                FirstSyncComplete = true;
            handler?.Invoke(result);
        }, updateHudCoins));
    }

    public void GetAndHandleErrorDialog(string source, Action<bool>? callback, bool updateUI) => Get(result =>
    {
        if (result == Result.FAILURE)
        {
            HOKU.Error(source + "-GetPlayer: player update failed", HOKU.Topic.RANKED_EVENTS);
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(Text.Inst.TranslateIfContains("connection_issue"),
                Text.Inst.TranslateIfContains("club_internet_connection_error"));
        }
        callback?.Invoke(result != Result.FAILURE);
    }, updateUI);

    public void FlushCoins()
    {
        if (_playerData.clientCoinsPending <= 0)
            return;
        _playerData.Save();
        Post();
    }

    public void Dispose()
    {
        if (isDestroyed)
            return;
        isDestroyed = true;
        _playerData.UnregisterSyncHandler(HandleSyncToServerRequested);
    }

    private void HandleSyncToServerRequested(Action<Result>? handler) => Post(handler, true, true, false);

    private IEnumerator DoGet(Action<Result> handler, bool updateHudCoins)
    {
        var turn = new Turn();
        var unfinished = new RunAfterCurrentCoroutine(exception =>
        {
            Release(turn);
            if (exception != null && string.IsNullOrEmpty(_playerData.userId))
                PlayWithoutServer();
            handler(exception == null ? Result.CANCEL : Result.FAILURE);
        });
        yield return unfinished;
        yield return WaitForProgress(turn);
        if (isDestroyed)
            yield break;
        _authenticationService.TryGetLegacyFacebookId(out var legacyId);
        var request = _playerNetworkGetRequest.Get(_authenticationService.HashedUUID, legacyId);
        while (!request.IsCompleted)
            yield return null;
        var answer = request.GetAwaiter().GetResult();
        switch (answer.Status)
        {
            case GetRequest.EStatus.SUCCESS:
                _playerData.ForgetCoinsInAdvance(true);
                SyncRemotePlayer(answer.PlayerModel!, new Merge(turn, handler, updateHudCoins, true));
                break;
            case GetRequest.EStatus.NO_USER_FOUND:
                yield return MakeNewPlayer(turn, handler);
                break;
            default:
                Release(turn);
                handler(Result.INVALID_ACCESS_TOKEN);
                break;
        }
        unfinished.Cancel();
    }

    private IEnumerator MakeNewPlayer(Turn turn, Action<Result> handler)
    {
        privacyFlowManager.IsPlayerNew = true;
        privacyFlowManager.StartPrivacyConsentProcess();
        while (!_privacyFlowStatus.IsPastPrivacyFlow)
            yield return null;
        var (name, portrait) = (_playerData.playerName, _playerData.picId);
        var isBack = !string.IsNullOrEmpty(_playerData.userId) && DeploymentSettings.Inst.hasOwnBackend;
        if (isBack)
            yield return ForgetServer();
        _authenticationService.ResetWithoutRestart();
        _playerData.playerName = null;
        _playerData.GiveFirstCoins(initialBalance);
        Release(turn);
        Post(result =>
        {
            if (isBack && result == Result.SUCCESS)
                ShowAgain(name, portrait);
            handler(result);
        }, false, false, true);
    }

    /// <summary>
    /// The backend's store is gone, and the player brings everything along into a new account. The documents come first: until the record has
    /// forgotten the server too, a kill only lets all this begin again.
    /// </summary>
    private IEnumerator ForgetServer()
    {
        var documents = LorvaneSyncNamespaces.GetAllNamespaces();
        documents.ForEach(static document => document.ForgetServer());
        yield return gamePrefs.WaitUntilWritten(documents);
        Services.Of<IOwnPrefsService>().TakeAlong();
        _playerData.ForgetServer(initialBalance);
        _playerData.Save();
    }

    /// <summary>A new account has neither name nor portrait.</summary>
    private void ShowAgain(string? name, string? portrait)
    {
        (_playerData.playerName, _playerData.picId) = (name, portrait);
        _playerData.SaveAndSyncToServer();
        _updateMgrService.StartSequence(TellThatAllIsBack());
    }

    private static IEnumerator TellThatAllIsBack()
    {
        var dialogs = Locator.Inst.GetRequiredService<IGenericDialogManager>();
        while (!dialogs.IsViewAvailable)
            yield return 1f;
        dialogs.Alert("progress_back_title", "progress_back_msg");
    }

    /// <summary>The first coins are there at once, and the account follows when the server answers.</summary>
    private void PlayWithoutServer()
    {
        _playerData.GiveFirstCoins(initialBalance);
        _playerData.Save();
        _playerData.SyncRemoteCoins(true);
    }

    /// <summary>After a long wait the record is taken over. A request that comes back late changes no more than it is sure of.</summary>
    private IEnumerator WaitForProgress(Turn turn)
    {
        var start = Clock.Time;
        while (inProgress != null && Clock.Time - start <= waitDuration)
            yield return null;
        if (inProgress != null)
            HOKU.Error("breaking out of player data post wait for in progress", HOKU.Topic.PLAYERDATA);
        (turn.Choices, turn.Notes, turn.Version) = (Choices, Notes, _playerData.version);
        inProgress = turn;
    }

    private void Release(Turn turn)
    {
        if (inProgress == turn)
            inProgress = null;
    }

    /// <summary>What the player chooses and both sides keep.</summary>
    private (string? Name, string? Portrait, string? Language) Choices =>
        (_playerData.playerName, _playerData.picId, _playerData.languageSelectionPlayerData.currentLanguage);

    /// <summary>What features note of the player, as text, since they change it in place.</summary>
    private (string League, string Shop, string Title, string Star) Notes => (JsonText.Write(_playerData.clubLeaguesPlayerData),
        JsonText.Write(_playerData.shopPlayerData), JsonText.Write(_playerData.clubMVPPlayerData), JsonText.Write(_playerData.clubSeasonalEventMvpPlayerData));

    private sealed class Turn
    {
        /// <summary>As they were when the request began.</summary>
        public (string? Name, string? Portrait, string? Language) Choices { get; set; }

        public (string League, string Shop, string Title, string Star) Notes { get; set; }

        /// <summary>What the server had confirmed when the request began. An answer below that comes from a server that fell back.</summary>
        public long Version { get; set; }
    }
}
