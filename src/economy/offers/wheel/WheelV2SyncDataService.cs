using static WheelV2ProgressionState;

/// <summary>The wheel that waits for the player. Its prize is stored before it turns, so leaving the game draws no other.</summary>
public interface IWheelV2SyncDataService
{
    WheelV2ProgressionState GetWheelV2ProgressionState();

    void SetWheelV2ProgressionState(WheelV2ProgressionState state);

    int GetWheelV2FreeTier();

    void SetWheelV2FreeTier(int freeTier);

    int GetWheelV2SpinRewardIndex();

    void SetWheelV2SpinRewardIndex(int index);

    void ResetWheelV2SpinRewardIndex();

    bool HasWheelV2SpinRewardIndex();

    void SetEndOfWorldLevel(int level);

    int GetEndOfWorldLevel();

    void SetIslandTrackAndLevel(int track, int level);

    TrackAndLevel GetIslandTrackAndLevel();

    /// <summary>A golden spin that was bought outlasts whatever happens to the wheel, until its prize is given.</summary>
    void SetPaidSpin(bool isDue);

    void Flush();

    /// <summary>Only the tier stays, and a spin that is paid for.</summary>
    void ResetToUnavailable();
}

/// <inheritdoc cref="IWheelV2SyncDataService"/>
public class WheelV2SyncDataService : SyncDataPlayerNamespace, IWheelV2SyncDataService
{
    public const int FreeTiers = 3;

    /// <summary>The highest index of a slice.</summary>
    public const int WheelSlices = 8;

    private static WheelV2SyncDataService? inst;

    public SyncPrimitiveData<int> _freeTier = new();
    public SyncPrimitiveData<int> _wheelV2ProgressionStateForFix = new();

    /// <summary>One more than the index; 0 before a slice is drawn.</summary>
    public SyncPrimitiveData<int> _wheelV2SpinRewardIndex = new();

    /// <summary>Where the wheel was won, if not on the map.</summary>
    public SyncPrimitiveData<int> _endOfWorldLevel = new();
    public SyncPrimitiveData<int> _islandTrack = new();
    public SyncPrimitiveData<int> _islandLevel = new();
    public SyncPrimitiveData<int> _paidSpin = new();

    public static WheelV2SyncDataService Inst => Loaded(ref inst);

    /// <summary>A free wheel goes first, then what is paid for.</summary>
    public WheelV2ProgressionState GetWheelV2ProgressionState() => (WheelV2ProgressionState)_wheelV2ProgressionStateForFix.Data switch
    {
        not (FreeSpinAvailable or FreeRewardsAvailable) when _paidSpin.Data != 0 => PremiumRewardsAvailable,
        var state => state,
    };

    public void SetWheelV2ProgressionState(WheelV2ProgressionState state) => _wheelV2ProgressionStateForFix.Data = (int)state;

    public int GetWheelV2FreeTier() => Math.Clamp(_freeTier.Data, 1, FreeTiers);

    public void SetWheelV2FreeTier(int freeTier) => _freeTier.Data = Math.Clamp(freeTier, 1, FreeTiers);

    public int GetWheelV2SpinRewardIndex() => Math.Clamp(_wheelV2SpinRewardIndex.Data, 1, WheelSlices + 1) - 1;

    public void SetWheelV2SpinRewardIndex(int index) => _wheelV2SpinRewardIndex.Data = Math.Clamp(index, 0, WheelSlices) + 1;

    public void ResetWheelV2SpinRewardIndex() => _wheelV2SpinRewardIndex.Data = 0;

    public bool HasWheelV2SpinRewardIndex() => _wheelV2SpinRewardIndex.Data != 0;

    public void SetEndOfWorldLevel(int level) => _endOfWorldLevel.Data = level;

    public int GetEndOfWorldLevel() => _endOfWorldLevel.Data;

    public void SetIslandTrackAndLevel(int track, int level) => (_islandTrack.Data, _islandLevel.Data) = (track, level);

    public TrackAndLevel GetIslandTrackAndLevel() => new(_islandTrack.Data, _islandLevel.Data);

    public void SetPaidSpin(bool isDue) => _paidSpin.Data = isDue ? 1 : 0;

    public void ResetToUnavailable()
    {
        ResetWheelV2SpinRewardIndex();
        SetWheelV2ProgressionState(Unavailable);
        SetEndOfWorldLevel(0);
        SetIslandTrackAndLevel(0, 0);
    }
}
