/// <summary>What a level pays, in percent of the bet.</summary>
public partial class ScoringTable : ValidatedScriptableObject
{
    /// <summary>The margin that the last value of the curve was multiplied with.</summary>
    private static float lastCalculatedDynMargin = 1;

    // Streak coins of the current level session, with and without that margin.
    private static long rewardedStreakBonus;
    /// <summary>
    /// Worked out by dividing the margin out again, not by a second run through the curve.
    /// </summary>
    private static long originalStreakBonus;
    private static string? currentLevelSessionId;

    public float winningBonus;
    public float timeBonusCap;
    public float timeBonusFactor;
    public float bonusCardBonus;
    /// <summary>
    /// Both the value at the start of a run and the floor of the curve.
    /// </summary>
    public float bonusStart = 1;
    /// <summary>
    /// Scales the curve of untuned levels from index 1 on; tuned levels and index 0 do not use it.
    /// </summary>
    public float marginMod = 1;

    /// <summary>The step of the straight line that tuned levels have for a curve.</summary>
    public float cardBonusMod = 1;
    public Flower[] flowers = [];
    public StreakStarConfig streakStarConfig = new();
    public CompletionStarConfig completionStarConfig = new();

    public float WinningBonus => winningBonus;

    public float BaseWinningBonus
    {
        get => winningBonus;
        set => winningBonus = value;
    }

    public float BonusCardBonus => bonusCardBonus;

    public float BonusStart => bonusStart;

    /// <summary>
    /// Gives the same value as BonusStart, since nothing here adjusts it; the same goes for
    /// MarginModPreAdjusted.
    /// </summary>
    public float BonusStartPreAdjusted => bonusStart;

    public float BaseBonusStart
    {
        get => bonusStart;
        set => bonusStart = value;
    }

    public float MarginMod => marginMod;

    public float MarginModPreAdjusted => marginMod;

    public float BaseMarginMod
    {
        get => marginMod;
        set => marginMod = value;
    }

    public static float GetLastCalculatedDynMargin() => lastCalculatedDynMargin;

    public static long GetRewardedStreakBonus() => rewardedStreakBonus;

    public static long GetOriginalStreakBonus() => originalStreakBonus;

    /// <summary>Counts the coins of streaks anew for each session of a level.</summary>
    public static void TrackStreakBonus(long tokens)
    {
        // The first coins of a new session clear both sums before they are added, so until then
        // the getters still show the session before.
        var session = LorvaneAnalyticsV2.GetLevelSessionId();
        if (session != currentLevelSessionId)
            (currentLevelSessionId, rewardedStreakBonus, originalStreakBonus) = (session, 0, 0);
        rewardedStreakBonus += tokens;
        // With a margin of 1.5, 150 coins count as 100 original ones; fractions are cut off at
        // each call. The margin is that of the latest GetBonus call, so this must run before
        // another value of the curve is asked for.
        originalStreakBonus += (long)(tokens / (double)lastCalculatedDynMargin);
    }

    /// <summary>The value of the card with this place in a run, in percent of the bet.</summary>
    public float GetBonus(int index, float curveMod, float max, bool considerDynMargin, IScoringContext context)
    {
        ArgumentNullException.ThrowIfNull(context);
        var services = CachedServices;
        var isTuned = services.TuningOf(context) is not null;
        var bonus = bonusStart;
        // Untuned levels follow a square: index 4, curveMod 8, bonusStart 1 and marginMod 1 give
        // 16 / 8 + 1 = 3. Tuned ones follow a straight line: a step of 0.5 gives 1 + 0.5 * 4 = 3.
        // Index 0 and below stay at bonusStart.
        if (index >= 1)
            bonus = !isTuned
                ? (index * index / curveMod + bonusStart) * marginMod
                : bonusStart + GetCardBonusMod(context) * index;
        // The floor applies before the streak modifier, so a modifier below 1 can still bring the
        // value under bonusStart. Without a configuration the modifier is 1.
        var value = MathF.Max(bonus, bonusStart)
            * (services.StreakBonusModCfg?.GetStreakBonusMod(context.TrackId, context.LevelNum) ?? 1);
        // Written on each call, also when the margin is not wanted; it is then 1, and
        // TrackStreakBonus adds the same amount to both sums.
        lastCalculatedDynMargin = considerDynMargin ? services.PlayfieldDataDB?.GetDynamicMargin() ?? 1 : 1;
        // The cap comes last, so the margin cannot lift a value over it: 3 * 1.5 = 4.5 becomes 4
        // when max is 4.
        return MathF.Min(value * lastCalculatedDynMargin, max);
    }

    public float GetStreakBonus(int index, bool logicOnly, IScoringContext context)
    {
        var levels = CachedServices.Levels;
        // The bet-up multiplier is applied after the cap, so the result may exceed maxStreakBonus.
        // With logicOnly the dynamic margin is left out.
        return GetBonus(index, levels.streakBonusCurveMod, levels.maxStreakBonus, !logicOnly, context)
            * CachedServices.BetUp.GetBetUpForStreakBonus().GetCurMultiplier();
    }

    public float GetStockBonus(int index, IScoringContext context)
    {
        var levels = CachedServices.Levels;
        // Leaves the margin out and so resets the remembered one to 1; do not call this between
        // GetStreakBonus and the TrackStreakBonus that belongs to it.
        return GetBonus(index, levels.stockBonusCurveMod, levels.maxStockBonus, false, context);
    }

    public float GetCardBonusMod(IScoringContext context)
    {
        // Any failure of the lookup, a missing service included, is logged and answered with the
        // table's own step. GetBonus does its own lookup first, outside this guard, so there a
        // missing service still throws.
        try
        {
            return CachedServices.TuningOf(context)?.cardBonusMod ?? cardBonusMod;
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in ScoringTable::CardBonusMod using LevelAutoTunerLocalCache to adjust CardBonusMod, CardBonusMod was not adjusted",
                HOKU.Topic.SOLITAIRE_GAME, e);
            return cardBonusMod;
        }
    }

    public float CalculateTimeBonusPercentOfBet(float secondsRemaining) =>
        TimeBonusPercentOfBet(secondsRemaining, timeBonusFactor, timeBonusCap);

    /// <summary>Whole seconds count, and a started last one counts as whole.</summary>
    public static float TimeBonusPercentOfBet(float secondsRemaining, float factor, float cap)
    {
        // 0.4 seconds count as 1, but 12.9 count as 12: only the very last second is rounded up.
        var seconds = secondsRemaining is > 0 and < 1 ? 1 : (int)secondsRemaining;
        return MathF.Min(seconds * factor, cap);
    }

    /// <summary>A milestone of the streak meter.</summary>
    [Serializable]
    public class Flower
    {
        public int streakCount;
        public float bonusAmount;
    }

    [Serializable]
    public class StreakStarConfig
    {
        public Milestone[] milestones = [];
        public int milestoneToAwardStarOn;

        /// <summary>
        /// Unity stores enum values by number, so renumbering the members of these enums would
        /// change the meaning of saved tables.
        /// </summary>
        public enum UserTier
        {
            Wood = 0,
            Silver = 1,
            Gold = 2,
        }

        public enum RewardType
        {
            Coins = 0,
            MoreCards = 1,
            SpecialEventItem = 2,
            Wilds = 3,
        }

        [Serializable]
        public class Milestone
        {
            public int streakCount;
            public UserTier tier;
            public RewardType rewardType;
            public float rewardAmount;
        }
    }

    [Serializable]
    public class CompletionStarConfig
    {
        public CompletionCardType completionCardType;

        public enum CompletionCardType
        {
            All = 0,
            GoldenMoku = 1,
            Shark = 2,
        }
    }
}
