using System.Globalization;

public interface IPiggyBankActivationData
{
    string Id { get; }

    int LifetimeViewCount { get; }
}

/// <summary>How often the player had one of the banks, and bought it.</summary>
public class PiggyBankActivationData : SyncClassBaseData, IPiggyBankActivationData
{
    public SyncPrimitiveData<string> piggyBankId = new();
    public SyncIntData lifetimeViewCount = new();
    public SyncIntData numTimesPurchased = new();

    public string Id => piggyBankId.Data ?? "";

    public int LifetimeViewCount => lifetimeViewCount.Data;

    public bool HasPurchased => numTimesPurchased.Data > 0;
}

/// <summary>The player's bank, and what is known of those before it.</summary>
public sealed partial class PiggyBankSyncNamespace : SyncDataPlayerNamespace
{
    private static PiggyBankSyncNamespace? inst;

    public SyncIntData currentBankValue = new();
    public SyncBoolData hasSeenThreePanelFtue = new();
    public SyncDictData purchaseCounts = new();
    public SyncListData pastActivatedPiggyBanksList = new();
    public SyncPrimitiveData<string> currentActivePiggyBankId = new();
    public SyncPrimitiveData<string> currOrLastPiggyBankActivationTime = new();
    public SyncPrimitiveData<string> lastSeenPiggyBankTime = new();
    public SyncPrimitiveData<string> currPiggyBankExpirationTime = new();
    public SyncPrimitiveData<string> lastExpiredBankId = new();
    public SyncPrimitiveData<string> lastSeenBankId = new();
    public SyncPrimitiveData<string> lastSeenAnimState = new();

    public static PiggyBankSyncNamespace Inst => Loaded(ref inst, static bank =>
        bank.PlayerData = new PiggyBankPlayerData(bank, Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>(), new PiggyBankAnalytics(), new PiggyBankServerPurchaseLogger()));

    public PiggyBankPlayerData PlayerData { get; private set; } = null!;

    public int CurrentValue => currentBankValue.Data;

    public string? CurrentActivePiggyBankId => currentActivePiggyBankId.Data;

    public string? PiggyBankActivationTime => currOrLastPiggyBankActivationTime.Data;

    public string? GetCurrentExpirationTime => currPiggyBankExpirationTime.Data;

    public string? LastSeenAnimState => lastSeenAnimState.Data;

    public bool HasSeenThreePanelFtue => hasSeenThreePanelFtue.Enabled;

    public bool HasSeenCurrentPiggyBank => lastSeenBankId.Data == currentActivePiggyBankId.Data;

    public bool HasSeenFeature => !string.IsNullOrEmpty(lastSeenBankId.Data) || !string.IsNullOrEmpty(lastExpiredBankId.Data);

    public string? LastExpiredBankId
    {
        get => lastExpiredBankId.Data;
        set => lastExpiredBankId.Data = value;
    }

    private static string Now => Write(CurrentTime.Now());

    public override void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Important;

    public void FlushData() => Flush(null);

    public void ApplyCurrentValueDelta(int delta) => currentBankValue.ApplyDelta(delta);

    public void SetThreePanelFtueSeen() => hasSeenThreePanelFtue.Enabled = true;

    public bool HasAnActivePiggyBank() =>
        !string.IsNullOrEmpty(CurrentActivePiggyBankId) && PiggyBankFeatureConfig.Inst?.HasPiggyBankConfigForId(CurrentActivePiggyBankId) == true;

    public bool IsPiggyBankFull() =>
        PiggyBankFeatureConfig.Inst?.GetPiggyBankConfigForId(CurrentActivePiggyBankId) is { } bank && CurrentValue >= bank.maxValue;

    public bool CheckPiggyBankEligibilityAndActivatedNewOne(PiggyBankConfig config)
    {
        lastSeenPiggyBankTime.Corrected(CurrentTime.Now());
        if (!Locator.Inst.GetRequiredService<IPiggyBankActivation>().CanActivatePiggyBank(config, lastSeenPiggyBankTime.Data, GetPastPiggyBankData()))
            return false;
        ActivateNewPiggyBank(config.id, config.seedValue);
        return true;
    }

    public void ActivateNewPiggyBank(string piggyBankId, int seedValue)
    {
        (currentActivePiggyBankId.Data, currOrLastPiggyBankActivationTime.Data) = (piggyBankId, Now);
        ApplyCurrentValueDelta(-CurrentValue);
        ApplyCurrentValueDelta(seedValue);
        IncrementLifetimeViewCount(piggyBankId);
        new PiggyBankAnalytics().SendActivatedEvent(piggyBankId);
        FlushData();
    }

    /// <summary>Whether it was bought or its time is over, the bank is gone.</summary>
    public void SetPiggyBankResetOrExpiredState()
    {
        lastExpiredBankId.Data = currentActivePiggyBankId.Data;
        lastSeenBankId.Data = lastSeenAnimState.Data = "";
        lastSeenPiggyBankTime.Data = Now;
        currentActivePiggyBankId.Data = currOrLastPiggyBankActivationTime.Data = currPiggyBankExpirationTime.Data = "";
        ApplyCurrentValueDelta(-CurrentValue);
        FlushData();
    }

    public void IncrementCurrentBankPurchaseCount() => GetOrCreateActivationData(CurrentActivePiggyBankId ?? "").numTimesPurchased.ApplyDelta(1);

    public void IncrementLifetimeViewCount(string id) => GetOrCreateActivationData(id).lifetimeViewCount.ApplyDelta(1);

    public PiggyBankActivationData GetOrCreateActivationData(string id) => Past().Find(past => past.Id == id) ?? CreateAndAddNewActivationData(id);

    public PiggyBankActivationData CreateAndAddNewActivationData(string id)
    {
        var created = new PiggyBankActivationData();
        created.piggyBankId.Data = id;
        pastActivatedPiggyBanksList.Add(created);
        return created;
    }

    public List<IPiggyBankActivationData> GetPastPiggyBankData() => [.. Past()];

    public void SetCurrentPiggyBankSeen(string animState)
    {
        lastSeenBankId.Data = currentActivePiggyBankId.Data;
        SetLastSeenAnimState(animState);
    }

    public void SetLastSeenAnimState(string animState) => lastSeenAnimState.Data = animState switch
    {
        PiggyBankFeatureConfig.ANIM_STATE_FULL or PiggyBankFeatureConfig.ANIM_STATE_TRANSITION_TO_FULL => PiggyBankFeatureConfig.ANIM_STATE_FULL,
        PiggyBankFeatureConfig.ANIM_STATE_MEDIUM or PiggyBankFeatureConfig.ANIM_STATE_TRANSITION_TO_MEDIUM => PiggyBankFeatureConfig.ANIM_STATE_MEDIUM,
        _ => PiggyBankFeatureConfig.ANIM_STATE_DEFAULT,
    };

    /// <summary>Its product; empty for none. One that an earlier run has paid for counts too, or its bank would be gone before it arrives.</summary>
    public string GetPendingPiggyBankPurchase() => LorvaneIAPSyncNamespace.Inst.GetPurchases(TransactionFilter.Pending)
        .Select(static entry => entry.Value.productId.Data ?? "").FirstOrDefault(static id => id.Contains("piggybank", StringComparison.Ordinal)) ?? "";

    public bool HasPendingPiggyBankPurchase() => GetPendingPiggyBankPurchase().Length > 0;

    public void Debug_Ftue()
    {
        hasSeenThreePanelFtue._FORCE_CHANGE_VALUE(false);
        FlushData();
    }

    public void Debug_ResetAll()
    {
        foreach (var key in purchaseCounts.Keys)
            (purchaseCounts[key] as SyncIntData)?.ChangeTo(0);
        hasSeenThreePanelFtue._FORCE_CHANGE_VALUE(false);
        foreach (var text in new[] { lastExpiredBankId, currentActivePiggyBankId, currOrLastPiggyBankActivationTime, lastSeenPiggyBankTime, currPiggyBankExpirationTime })
            text.Data = "";
        ApplyCurrentValueDelta(-CurrentValue);
        foreach (var past in Past())
        {
            past.lifetimeViewCount.ChangeTo(0);
            past.numTimesPurchased.ChangeTo(0);
        }
        FlushData();
    }

    private static string Write(DateTime time) => time.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    private List<PiggyBankActivationData> Past()
    {
        var found = new List<PiggyBankActivationData>();
        for (var past = pastActivatedPiggyBanksList.GetIterator(); past.Data is { } data; past.Next())
            if (data is PiggyBankActivationData record)
                found.Add(record);
        return found;
    }
}
