/// <summary>What others do with the player's bank, and hear of it.</summary>
public class PiggyBankPlayerData(PiggyBankSyncNamespace _syncNamespace, IPiggyBankFeatureConfig _config, PiggyBankAnalytics _analytics,
    PiggyBankServerPurchaseLogger _purchaseLogger)
{
    public event Action? OnBankReset;

    /// <summary>Told the new value and the old one.</summary>
    public event Action<int, int>? OnBankDeposit;

    public event Action? fillThresholdHitEvent;

    public event Action? fillThresholdMissedEvent;

    public int CurrentValue => _syncNamespace.CurrentValue;

    public string? LastExpiredBankId
    {
        get => _syncNamespace.LastExpiredBankId;
        set
        {
            _syncNamespace.LastExpiredBankId = value;
            _syncNamespace.FlushData();
        }
    }

    public void Deposit(int value)
    {
        var (old, max) = (CurrentValue, _config.GetMaxValue());
        if (max > 0 && value + old >= max)
            value = max - old;
        if (value < 0)
            return;
        _syncNamespace.ApplyCurrentValueDelta(value);
        _syncNamespace.CheckAndActivateFillThresholdHitTimers();
        _syncNamespace.FlushData();
        OnBankDeposit?.Invoke(old + value, old);
    }

    public void BankClaimed()
    {
        _syncNamespace.IncrementCurrentBankPurchaseCount();
        ResetPiggyBank();
        _syncNamespace.FlushData();
    }

    public void ResetPiggyBank()
    {
        _syncNamespace.SetPiggyBankResetOrExpiredState();
        OnBankReset?.Invoke();
    }

    public void ViewedCurrentPiggyBank(string piggyState)
    {
        if (_syncNamespace.HasSeenCurrentPiggyBank && _syncNamespace.LastSeenAnimState == piggyState)
            return;
        _syncNamespace.SetCurrentPiggyBankSeen(piggyState);
        _analytics.SendFirstSeenEvent(this, _config, _syncNamespace.LastSeenAnimState!);
        _syncNamespace.FlushData();
    }

    public void FireFillThresholdHitEvent() => fillThresholdHitEvent?.Invoke();

    public void FireFillThresholdMissedEvent() => fillThresholdMissedEvent?.Invoke();

    public void FireBankExpirationAnalytic() => _purchaseLogger.SendLog(PiggyBankServerPurchaseLogger.EXPIRED_STATUS);
}

/// <summary>A share of what each level costs falls into the bank.</summary>
public class PiggyBankDepositer(IPiggyBankFeatureConfig _config, PiggyBankPlayerData _data)
{
    public void PlayerEnteredLevel(long entryCost) => _data.Deposit((int)MathF.Ceiling(_config.GetLevelEntryDepositMultiplier() * entryCost));
}

/// <summary>Tells the backend how a bank ended. Nothing waits for the answer.</summary>
public class PiggyBankServerPurchaseLogger
{
    public const string PURCHASED_STATUS = "purchased";
    public const string EXPIRED_STATUS = "expired";

    private const string Group = "no_group";

    public void SendLog(string status)
    {
        var bank = PiggyBankSyncNamespace.Inst;
        var (value, end, id) = (bank.CurrentValue, bank.GetCurrentExpirationTime ?? "", PiggyBankFeatureConfig.Inst!.GetConfigId());
        new PiggyBankAnalytics().SendStatusChangeEvent(status, value, end, id, Group);
        Locator.Inst.GetRequiredService<IIntegratedNetwork>().Api<lorvane.piggy_bank.log_purchase>()
            .Post(PlayerData.GetPlayerData()?.userId ?? "", status, value, bank.TotalSecondsLeftForBankExpiration, end, id, Group)
            .Call(static answer =>
            {
                if (!answer.Success)
                    HOKU.Error("PiggyBank - Purchase log failed: " + answer.Exception?.Message, HOKU.Topic.NONE);
                else if (answer.response == null)
                    HOKU.Error("PiggyBank - Purchase log had no response!", HOKU.Topic.NONE);
                else if (!string.IsNullOrEmpty(answer.response.error))
                    HOKU.Error("PiggyBank - Purchase log failed: " + answer.response.error, HOKU.Topic.NONE);
            }, RetryPolicy.ZOZ_NOTIMEOUT);
    }
}
