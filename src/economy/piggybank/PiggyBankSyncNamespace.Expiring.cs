/// <summary>A bank has no end until it is nearly full, or is too slow to become so. Whichever comes first sets it for good.</summary>
public sealed partial class PiggyBankSyncNamespace
{
    private const int SecondsADay = 86400;

    public double TotalSecondsSinceActivation => string.IsNullOrEmpty(PiggyBankActivationTime) ? -1
        : (CurrentTime.Now() - currOrLastPiggyBankActivationTime.Corrected(CurrentTime.Now())).TotalSeconds;

    public int TotalSecondsLeftForBankExpiration => string.IsNullOrEmpty(GetCurrentExpirationTime) ? -1 : (int)TimeLeft.TotalSeconds;

    public TimeSpan TimeLeft => Read(GetCurrentExpirationTime) - CurrentTime.Now();

    public bool IsCurrentPiggyBankExpired() => !string.IsNullOrEmpty(GetCurrentExpirationTime) && TimeLeft <= TimeSpan.Zero;

    public bool HasCurrentPiggyBankCrossedFillThresholdDays(double days)
    {
        if (PiggyBankActivationTime != null)
            return TotalSecondsSinceActivation >= days * SecondsADay;
        HOKU.Error(" PiggyBankSyncNamespace => IsCurrentPiggyBankPassFillThresholdDays => NO ACTIVATION TIME SET! ", HOKU.Topic.PIGGY_BANK);
        return false;
    }

    public void CheckAndActivateFillThresholdHitTimers()
    {
        if (!HasNoEnd(out var fill) || (double)CurrentValue / fill.maxValueToFill * 100 < fill.fillThresholdPercent)
            return;
        SetEnd(Read(PiggyBankActivationTime).AddSeconds(fill.fillThresholdHitDays * SecondsADay));
        PlayerData.FireFillThresholdHitEvent();
    }

    public void CheckAndActivateFillThresholdNotHitTimer()
    {
        if (!HasNoEnd(out var fill) || !HasCurrentPiggyBankCrossedFillThresholdDays(fill.fillThresholdToHitDays))
            return;
        SetEnd(CurrentTime.Now().AddSeconds(fill.fillThresholdNotHitDays * SecondsADay));
        PlayerData.FireFillThresholdMissedEvent();
    }

    public void Debug_ChangePiggyBankExpiration(int expirationTimeLeftInSeconds) => SetEnd(CurrentTime.Now().AddSeconds(expirationTimeLeftInSeconds));

    private static DateTime Read(string? time) => TimeUtils.GetDateTimeFromString(time, TimeUtils.DefaultTimeZone.UTC);

    private bool HasNoEnd(out PiggyBankFillData fill)
    {
        fill = PiggyBankFeatureConfig.Inst?.GetPiggyBankFillDataForId(CurrentActivePiggyBankId)!;
        return string.IsNullOrEmpty(GetCurrentExpirationTime) && fill != null;
    }

    private void SetEnd(DateTime end)
    {
        currPiggyBankExpirationTime.Data = Write(end);
        FlushData();
    }
}
