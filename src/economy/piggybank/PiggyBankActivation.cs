public interface IPiggyBankStatus
{
    /// <summary>When the bank before ended.</summary>
    string? LastActivationTime { get; }

    List<IPiggyBankActivationData> PastPiggyBanks { get; }
}

public interface IPiggyBankActivation
{
    bool CanActivatePiggyBank(IPiggyBankConfig config, string? lastActivationTime, List<IPiggyBankActivationData> pastPiggyBanks);

    bool CanActivatePiggyBank_NoSideEffects(IPiggyBankConfig config);

    bool CanActivatePiggyBankSoonOrPreviously_NoSideEffects(IPiggyBankConfig config, IPredictableFeatureLeeway? leeway);
}

public interface IPiggyBankActivationCheck
{
    bool DoesPass(IPiggyBankConfig config, IPiggyBankStatus status);
}

/// <summary>Whether a bank may begin.</summary>
public class PiggyBankActivation(List<IPiggyBankActivationCheck> _checks) : IPiggyBankActivation, IPiggyBankStatus
{
    public string? LastActivationTime { get; private set; }

    public List<IPiggyBankActivationData> PastPiggyBanks { get; private set; } = [];

    public bool CanActivatePiggyBank(IPiggyBankConfig config, string? lastActivationTime, List<IPiggyBankActivationData> pastPiggyBanks)
    {
        (LastActivationTime, PastPiggyBanks) = (lastActivationTime, pastPiggyBanks);
        return CanActivatePiggyBank_NoSideEffects(config);
    }

    public bool CanActivatePiggyBank_NoSideEffects(IPiggyBankConfig config) => _checks.TrueForAll(check => check.DoesPass(config, this));

    public bool CanActivatePiggyBankSoonOrPreviously_NoSideEffects(IPiggyBankConfig config, IPredictableFeatureLeeway? leeway) => _checks.TrueForAll(check => check switch
    {
        PiggyBankLevelRequirementCheck => PredictableFeatureUtils.CheckLevel(config.MinLevelRequired, leeway, PlayfieldDataDB.MAIN_TRACK_ID),
        PiggyBankPayerStatusCheck => check.DoesPass(config, this),
        _ => true,
    });
}

public class PiggyBankLevelRequirementCheck(ILorvaneApp lorvaneApp) : IPiggyBankActivationCheck
{
    public bool DoesPass(IPiggyBankConfig config, IPiggyBankStatus status) =>
        lorvaneApp.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= config.MinLevelRequired;
}

/// <summary>A pause lies between two banks.</summary>
public class PiggyBankCooldownCheck : IPiggyBankActivationCheck
{
    public bool DoesPass(IPiggyBankConfig config, IPiggyBankStatus status) => string.IsNullOrEmpty(status.LastActivationTime)
        || CurrentTime.Now() > TimeUtils.GetDateTimeFromString(status.LastActivationTime, TimeUtils.DefaultTimeZone.UTC).AddSeconds(config.CooldownSeconds);
}

public class PiggyBankPayerStatusCheck(IPlayerPurchaseInfo playerPurchaseInfo) : IPiggyBankActivationCheck
{
    private const string REQUIRES_PAYER = "true";
    private const string PAYER_STATUS_DOES_NOT_MATTER = "either";

    public bool DoesPass(IPiggyBankConfig config, IPiggyBankStatus status) => (config.TargetPayerState ?? "").ToLowerInvariant() switch
    {
        "" or PAYER_STATUS_DOES_NOT_MATTER => true,
        REQUIRES_PAYER => playerPurchaseInfo.IsPayer(),
        _ => !playerPurchaseInfo.IsPayer(),
    };
}

public class PiggyBankRemainingViewsCheck : IPiggyBankActivationCheck
{
    public bool DoesPass(IPiggyBankConfig config, IPiggyBankStatus status) =>
        status.PastPiggyBanks.Find(past => past.Id == config.Id) is not { } record || record.LifetimeViewCount < config.LifetimeView;
}
