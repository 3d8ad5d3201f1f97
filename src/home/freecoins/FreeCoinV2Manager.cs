/// <summary>The chest that fills by itself: fast at first, then slower, until it is full.</summary>
public static partial class FreeCoinV2Manager
{
    /// <summary>
    /// Goes with each payment from Pay as the source of the coins.
    /// </summary>
    private const string Source = "free_tokens";

    public enum ChestStates
    {
        NONE = 0,
        CLOSED = 1,
        EMPTY = 2,
        HALF = 3,
        OPEN = 4,
        OPEN_FULL = 5,
    }

    private static FreeCoinTimerCfg Config => FreeCoinTimerCfg.Inst!;

    /// <summary>A last time in the future was noted by a clock that was wrong, and counts as now.</summary>
    public static long GetTicksSinceLastCollect()
    {
        var (now, last) = (CurrentTime.Now().Ticks, FreeCoinTimerSyncData.Inst.lastCollectTime);
        // Writing the corrected time back and flushing it keeps the result from going below zero
        // and lets the chest fill again from this moment. Without that, it would stay empty until
        // the clock caught up.
        if (last.Data > now)
        {
            last.Data = now;
            FreeCoinTimerSyncData.Inst.Flush();
        }
        return now - last.Data;
    }

    public static long GetCoins() => GetCoinsBySeconds(GetTicksSinceLastCollect() / TimeSpan.TicksPerSecond);

    public static long GetCoinsByMinutes(long durationMinutes) => GetCoinsBySeconds(durationMinutes * 60);

    /// <summary>
    /// Adds up two rates. With initialDuration 10, initialCoinsPerMin 6, defaultCoinsPerMin 2 and
    /// maxDuration 60, 300 seconds give 30 coins, 1200 seconds give 60 + 20 = 80, and anything from
    /// 3600 seconds on gives 60 + 100 = 160. Fractions of a coin are cut off.
    /// </summary>
    public static long GetCoinsBySeconds(long durationSeconds)
    {
        var config = Config;
        var fastSeconds = config.initialDuration * 60L;
        if (durationSeconds <= fastSeconds)
            return (long)((float)(durationSeconds * config.initialCoinsPerMin) / 60);
        // Has to come before maxDuration is read below: a maximum shorter than the fast phase
        // would make the slow part negative.
        RepairMaximum(config);
        var fastCoins = (long)config.initialDuration * config.initialCoinsPerMin;
        return durationSeconds < config.maxDuration * 60L
            ? fastCoins + (long)((float)((durationSeconds - fastSeconds) * config.defaultCoinsPerMin) / 60)
            : fastCoins + (long)(config.maxDuration - config.initialDuration) * config.defaultCoinsPerMin;
    }

    public static long GetMaxCoins() => GetCoinsByMinutes(Config.maxDuration);

    public static long GetCoinsWithBenefits() => WithBenefits(GetCoins());

    public static long GetMaxCoinsWithBenefits() => WithBenefits(GetMaxCoins());

    public static ChestStates GetChestState() => GetChestStateByTicks(GetTicksSinceLastCollect());

    /// <summary>
    /// The limits belong to the later or fuller side only at the top: with a minimum of 5 and a
    /// maximum of 60 minutes, exactly 5 is still HALF, just over 5 is OPEN, and exactly 60 is
    /// OPEN_FULL. A chest without a whole coin is EMPTY before any time is compared.
    /// </summary>
    public static ChestStates GetChestStateByTicks(long durationTicks)
    {
        if (GetCoins() == 0)
            return ChestStates.EMPTY;
        if (durationTicks <= Config.minDurationForCollect * TimeSpan.TicksPerMinute)
            return ChestStates.HALF;
        return durationTicks < Config.maxDuration * TimeSpan.TicksPerMinute ? ChestStates.OPEN : ChestStates.OPEN_FULL;
    }

    /// <summary>How much of the time has passed after which the chest opens, from 0 to 1.</summary>
    public static float GetShareOfWait() =>
        Math.Clamp((float)GetTicksSinceLastCollect() / (Config.minDurationForCollect * TimeSpan.TicksPerMinute), 0, 1);

    public static bool IsTokenReadyToCollect() => GetChestState() is ChestStates.OPEN or ChestStates.OPEN_FULL;

    /// <summary>Pays what is in the chest and leaves it as it is.</summary>
    public static void ApplyCoins() => Pay(GetCoins());

    /// <returns>What was paid, with all benefits.</returns>
    private static long Pay(long coins)
    {
        // Without a benefit the base amount is paid and the benefit id stays empty.
        var (paid, benefitId) = (coins, "");
        if (BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_FREE_COINS, out var benefit, false))
        {
            BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_FREE_COINS, (int)coins));
            (paid, benefitId) = (WithBenefits(coins), benefit.BenefitId);
        }
        // Carries the total, the part that the benefit added, and the total as a share of the
        // maximum without benefits. For 100 coins and a percVal of 1.5 these are 150 and 50.
        PlayerData.GetPlayerData().ChangeCoins(
            new StandardTokenAdjustment(paid, Source, "", benefitId, (int)(paid - coins), (float)paid / GetMaxCoins()), true, false, true, false, false);
        return paid;
    }

    /// <summary>
    /// percVal is a factor, not an addition: 1.5 turns 101 coins into 151, with the fraction cut
    /// off.
    /// </summary>
    private static long WithBenefits(long coins) =>
        BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_FREE_COINS, out var benefit, false) ? (long)(coins * benefit.percVal) : coins;

    /// <summary>
    /// Changes the config object itself, so later readers see the raised value too. A minimum of
    /// 15, a fast phase of 10 and a maximum of 5 give a maximum of 15.
    /// </summary>
    private static void RepairMaximum(FreeCoinTimerCfg config)
    {
        var least = Math.Max(config.minDurationForCollect, config.initialDuration);
        if (config.maxDuration < least)
            config.maxDuration = least;
    }
}
