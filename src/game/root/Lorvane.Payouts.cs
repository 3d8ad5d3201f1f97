/// <summary>What a game pays, and the bet that it pays by.</summary>
[NotBuilt("payouts")]
public partial class Lorvane
{
    public int CurrentStreakCardCount() => meterCardStreak;

    public void SetCurrentStreakCardCount(int count) => currentCardStreak = count;

    public long GetEntryCostForCalculation(SolitaireEntryCostCalculationReason reason) =>
        _entryCostCalculator.GetCost(reason, this, null);

    /// <summary>
    /// Only the amount and flush count here. Position, text, percentage and duration have no effect
    /// on the result.
    /// </summary>
    public long WinTokensInt(long tokensWon, Vector3 position, string text, float percentOfBet, bool flush,
        float textDurationOverride) => WinTokensIntNoAnim(tokensWon, flush);

    public long WinTokensIntNoAnim(long tokensWon, bool flush)
    {
        // Zero and negative amounts leave the balance alone but are still returned: 200 adds 200
        // coins and returns 200, while -50 adds nothing and returns -50. A caller cannot tell from
        // the result whether coins were paid.
        if (tokensWon > 0)
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(tokensWon, flush, false, false);
        return tokensWon;
    }

    public long WinTokensLogicOnly(float percentOfBet) => 0;

    public string WinTokensText(bool fromBonusCard) => "";

    /// <summary>
    /// The card has to be a Card: another implementation of IInGameCard throws InvalidCastException
    /// here, while null passes the cast and reaches the other overload.
    /// </summary>
    public Vector3 WinTokenPos(IInGameCard card) => WinTokenPos((Card)card);

    public void CalculateAndAwardStreakBonus(Card card, float bonus, bool fromBonusCard, UndoInfo? undoInfo)
    {
    }

    public void ModifyStreakBonus(long change)
    {
    }

    public void UndoCoinAward(long tokensWon)
    {
    }

    public int GetBetupMultiplier() => 0;

    public long GetCompletionBonusBenefitDelta(long completionBonus) => 0;

    public long GetStreakBonusBenefit(long streakBonus) => 0;

    public float MinWinPayoutBonus(float originalBonus, float originalTimeBonusPercentageOfBet) => 0;

    public bool UserCanWager(long amount, string source) => false;

    public long GetCurrentUndoPrice(bool applyPerk) => 0;
}
