/// <inheritdoc cref="IAnimalSanctuaryDataService"/>
public sealed partial class AnimalSanctuaryDataService(IAnimalSanctuaryCfgDbWrapper _config, IRewardVisualCfg _rewardConfig, IPlayerData _playerData,
    IAnimalSanctuaryNetworkService _network, IAnimalSanctuaryDeviceStorageService _localStorage, IIslandManager _islandManager, ITimeUtils _timeUtils)
    : IAnimalSanctuaryDataService
{
    private const int MaxGetRetries = 3;
    private const string Name = nameof(AnimalSanctuaryDataService);

    private readonly Queue<Action<IAnimalSanctuaryModel?, bool>?> _sanctuaryGetCallbackQueue = new();
    private AnimalSanctuaryModel? _animalSanctuaryModel;
    private bool _loadingSanctuary;
    private int _getRetries;
    private Action? onDataChanged;

    public event Action? OnDataChanged
    {
        add
        {
            onDataChanged += value;
            if (_animalSanctuaryModel != null)
                value?.Invoke();
        }
        remove => onDataChanged -= value;
    }

    private string? UserId => _playerData.userId;

    public bool FeatureEnabled() => _config.FeatureEnabled() && FeatureLevelRequirementMet();

    public IAnimalSanctuaryModel? GetAnimalSanctuary() => _animalSanctuaryModel;

    public IRewardVisualCfgEntry GetResourceCfgById(string resourceId) => _rewardConfig.GetConfig(resourceId);

    public IAnimalSanctuaryShopItemConfig[] GetAnimalSanctuaryShopItemConfig() => _config.GetShopItemConfig();

    public void LoadAnimalSanctuary(string? sanctuaryId, string source, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        Load(sanctuaryId, source, callback, true);

    private bool FeatureLevelRequirementMet() =>
        _islandManager.GetLatestIIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= _config.FeatureLevelRequirement();

    private void Load(string? sanctuaryId, string source, Action<IAnimalSanctuaryModel?, bool>? callback, bool resend)
    {
        _sanctuaryGetCallbackQueue.Enqueue(callback);
        if (_loadingSanctuary)
            return;
        if (resend)
            ResendPendingItems(sanctuaryId);
        DoLoadAnimalSanctuary(sanctuaryId, source);
    }

    private void DoLoadAnimalSanctuary(string? sanctuaryId, string source)
    {
        _loadingSanctuary = true;
        _network.Get(UserId, source, (reply, success) =>
        {
            if (!success && _getRetries <= MaxGetRetries)
            {
                _getRetries++;
                DoLoadAnimalSanctuary(sanctuaryId, source);
                HOKU.Warn($"Retrying DoLoadAnimalSanctuary {_getRetries}", HOKU.Topic.ANIMAL_SANCTUARY);
                return;
            }
            (_getRetries, _loadingSanctuary) = (0, false);
            ProcessResponse(sanctuaryId, reply, success, false, source);
            if (string.IsNullOrEmpty(sanctuaryId))
                ResendPendingItems(_animalSanctuaryModel?.id);
            while (_sanctuaryGetCallbackQueue.TryDequeue(out var waiting))
                Guarded(() => waiting?.Invoke(_animalSanctuaryModel, success), ".DoLoadAnimalSanctuary.ProcessCallbackQueue() callback failed");
        });
    }

    /// <param name="reloadOnError">Whatever the backend refused, the game then looks again at what is there.</param>
    private void ProcessResponse(string? sanctuaryId, AnimalSanctuaryNetworkResponse? reply, bool success, bool reloadOnError, string source)
    {
        if (reply?.sanctuary != null)
        {
            _animalSanctuaryModel = reply.sanctuary;
            Guarded(() => onDataChanged?.Invoke(), ".ProcessResponse() onDataChange failed", reply.GetType().Name, source);
        }
        if (success && reply?.sanctuary != null)
            return;
        HOKU.Error($"{Name}.ProcessResponse() failed", HOKU.Topic.ANIMAL_SANCTUARY, UserId.Truncated(), _timeUtils.GetCurrentSystemTimeStringInPacificTime(),
            success.ToString(), reply?.GetType().Name, reply?.sanctuary?.GetType().Name, source);
        if (reloadOnError)
            Load(sanctuaryId, source, null, false);
    }

    private void ProcessInventoryResponse(string? sanctuaryId, AnimalSanctuaryInventoryResponse? reply, bool success)
    {
        if (!success || reply == null)
        {
            HOKU.Error($"{Name}.ProcessInventoryResponse() failed", HOKU.Topic.ANIMAL_SANCTUARY, UserId.Truncated(),
                _timeUtils.GetCurrentSystemTimeStringInPacificTime(), reply?.GetType().Name, reply?.errorMessage);
            Load(sanctuaryId, $"{Name}.ProcessInventoryResponse()", null, false);
            return;
        }
        if (_animalSanctuaryModel == null)
            return;
        _animalSanctuaryModel.inventory = reply.inventory;
        Guarded(() => onDataChanged?.Invoke(), ".ProcessInventoryResponse() onDataChange failed", reply.GetType().Name, reply.errorMessage);
    }

    private void Guarded(Action action, string problem, string? info1 = null, string? info2 = null)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            HOKU.Error(Name + problem, HOKU.Topic.ANIMAL_SANCTUARY, e, UserId.Truncated(), _timeUtils.GetCurrentSystemTimeStringInPacificTime(), e.Message,
                info1, info2);
        }
    }
}
