/// <summary>Which bank comes next.</summary>
public partial class PiggyBankFeatureConfig
{
    /// <summary>Keeps the banks coming: ends one that has run out, and begins the next.</summary>
    public bool IsPiggyBankActiveOrTryStartingANewOne()
    {
        if (!globalFeatureFlag)
            return false;
        if (Bank is { } bank && bank.HasAnActivePiggyBank())
        {
            if (HasActiveAndValidPiggyBankEventData())
                return true;
            bank.PlayerData.FireBankExpirationAnalytic();
            bank.SetPiggyBankResetOrExpiredState();
        }
        return TryActivateANewPiggyBank();
    }

    public bool IsPiggyBankActive() => Bank is { } bank && bank.HasAnActivePiggyBank() && !bank.IsCurrentPiggyBankExpired();

    /// <summary>While its purchase is under way a bank stays, even if its time is over.</summary>
    public bool HasActiveAndValidPiggyBankEventData() => Bank is { } bank && bank.HasAnActivePiggyBank()
        && (!bank.IsCurrentPiggyBankExpired() || PreventExpireForPendingPurchase && bank.HasPendingPiggyBankPurchase());

    public PiggyBankConfig[] GetDataConfigsForSegmentedPiggyBanks() =>
        [.. (piggyBankSegmentationConfigs ?? []).SelectMany(one => piggyBankDataConfigs.Where(bank => bank.id == one.id))];

    public bool HasValidSegmentationConfigForNewPlayerOnboarding() =>
        Array.Exists(piggyBankSegmentationConfigs ?? [], static one => one.isForNewPlayerOnboarding);

    public bool CanTryActivatePiggyBank(out bool isNewPlayerOnboardingPath)
    {
        isNewPlayerOnboardingPath = false;
        if (piggyBankSegmentationConfigs is not { Length: > 0 } || LorvaneOnboardingConfig.IsActiveNewIntroIsland())
            return false;
        isNewPlayerOnboardingPath = LorvaneOnboardingConfig.IsNewOnboardingPath();
        return !isNewPlayerOnboardingPath || HasValidSegmentationConfigForNewPlayerOnboarding();
    }

    public bool CheckIfWouldActivateBasePiggyBank(bool isNew, IPredictableFeatureLeeway? leeway) =>
        Locator.Inst.GetRequiredService<IPiggyBankActivation>() is var activation
        && GetDataConfigsForSegmentedPiggyBanks().Any(bank =>
            bank.isForNewPlayerOnboarding == isNew && activation.CanActivatePiggyBankSoonOrPreviously_NoSideEffects(bank, leeway));

    private bool TryActivateANewPiggyBank() => CanTryActivatePiggyBank(out var isNew)
        && (TryActivateFromPrevious() || GetDataConfigsForSegmentedPiggyBanks().Any(bank =>
            bank.isForNewPlayerOnboarding == isNew && Bank!.CheckPiggyBankEligibilityAndActivatedNewOne(bank)));

    private bool TryActivateFromPrevious()
    {
        if (string.IsNullOrEmpty(Bank?.LastExpiredBankId) || GetPiggyBankConfigForId(Bank.LastExpiredBankId) is not { } last)
            return false;
        return Bank.GetOrCreateActivationData(last.id).HasPurchased
            ? TryToStartPiggyBank(last.nextPiggyFromBuy)
            : TryToStartPiggyBank(last.id) || TryToStartPiggyBank(last.nextPiggyFromExpire);
    }

    private bool TryToStartPiggyBank(string id) =>
        !string.IsNullOrEmpty(id) && GetPiggyBankConfigForId(id) is { } bank && Bank!.CheckPiggyBankEligibilityAndActivatedNewOne(bank);
}
