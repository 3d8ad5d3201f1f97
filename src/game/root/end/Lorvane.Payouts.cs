using static LorvaneActiveGameInfo;

/// <summary>What a game pays, and the bet that it pays by.</summary>
public partial class Lorvane
{
    private const string CoinsText = "\n[[tok]]{0:n0} !!";
    private const string CoinsTextSpaced = "\n[[tok]] {0:n0} !!";
    private const int StreakWorthNaming = 5;

    /// <summary>Some texts rise for as long as they like.</summary>
    private const float OwnDuration = -1;

    public int CurrentStreakCardCount() => meterCardStreak;

    public void SetCurrentStreakCardCount(int count) => currentCardStreak = count;

    public long GetEntryCostForCalculation(SolitaireEntryCostCalculationReason reason) =>
        _entryCostCalculator.GetCost(reason, this, Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason());

    /// <summary>Pays coins with their effect, a rising text and the running counter.</summary>
    /// <param name="percentOfBet">Chooses how grand it looks; below 0 it follows from the coins.</param>
    public long WinTokensInt(long tokensWon, Vector3 position, string text, float percentOfBet, bool flush, float textDurationOverride)
    {
        if (percentOfBet < 0)
            percentOfBet = PercentOfBet(tokensWon);
        return Pay(tokensWon, position, text, percentOfBet, percentOfBet, flush, textDurationOverride, null);
    }

    /// <summary>As <see cref="WinTokensInt"/>, with the grandest effect, which moves along with its parent.</summary>
    public long WinTokensIntHierarchy(long tokensWon, Vector3 position, string text, bool flush, Transform parent) =>
        Pay(tokensWon, position, text, 100, 1, flush, OwnDuration, parent);

    /// <summary>Coins that have been earned come to the counter, with their effect and a rising text.</summary>
    public void ShowWin(long coins, Vector3 position, string text, float textDuration)
    {
        if (coins <= 0)
            return;
        if (!ShouldSkipWinSequence())
            ShowEffect(coins, position, text, PercentOfBet(coins), PercentOfBet(coins), textDuration, null);
        PlayerData.GetPlayerData().ShowEarnedCoins(coins);
    }

    public long WinTokensIntNoAnim(long tokensWon, bool flush)
    {
        if (tokensWon > 0)
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(tokensWon, flush, false, false);
        return tokensWon;
    }

    /// <summary>What a payout would come to. It uses up the carried part of a coin as a payout does.</summary>
    public long WinTokensLogicOnly(float percentOfBet)
    {
        var coins = TakeWholeCoins(percentOfBet, false);
        simCoins += coins;
        return coins;
    }

    public string WinTokensText(bool fromBonusCard)
    {
        if (fromBonusCard)
            return Text.Inst.TranslateIfContains("bonus_card") + CoinsTextSpaced;
        return currentCardStreak < StreakWorthNaming ? CoinsText.TrimStart() : StreakText + CoinsText;
    }

    public Vector3 WinTokenPos(IInGameCard card) => WinTokenPos((Card)card);

    /// <summary>Whatever fails here, the card has been cleared and the game goes on.</summary>
    public void CalculateAndAwardStreakBonus(Card card, float bonus, bool fromBonusCard, UndoInfo? undoInfo)
    {
        const string flick = "card_flick_02";
        try
        {
            if (ActiveGameType == LorvaneGameType.DadideZevuz)
            {
                DadideZevuzCardClearText(card, Services.Of<IDadideZevuzInGameScoreHudController>().GetRisingStreakPrefab());
                PlaySound(flick, Chance.Range(0.85f, 1.15f));
                return;
            }
            if (Services.Of<ISolitaireFeatureAvailability>().AllNormalGameScoringDisabled())
                return;
            PlaySound(flick, Chance.Range(0.85f, 1.15f));
            var coins = WinTokens(bonus, WinTokenPos(card), WinTokensText(fromBonusCard), OwnDuration);
            undoInfo?.undoTokensAdded = coins;
            AddToStreakBonus(coins);
        }
        catch (Exception e)
        {
            HOKU.Error("CalculateAndAwardStreakBonus (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    /// <summary>Names the streak where it pays no coins.</summary>
    public void DadideZevuzCardClearText(Card card, RisingTextFX? risingTextTemplate)
    {
        if (currentCardStreak >= 2)
            RisingTextFX.RisingText(0, WinTokenPos(card), StreakText + " !!", 1, 0, risingTextTemplate.OrNull()?.GameObject);
    }

    public void ModifyStreakBonus(long change) => AddToStreakBonus(change);

    public void UndoCoinAward(long tokensWon) => PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(tokensWon, false, true, true);

    public int GetBetupMultiplier() => Services.Of<IBetUpService>().GetBetUpByGameType(ActiveGameType) switch
    {
        IBetUpV1Service first => first.ShouldMultiplyCoins ? first.GetCurMultiplier() : 1,
        IBetUpV2Service second => second.GetCurMultiplier(),
        _ => 1,
    };

    public long GetCompletionBonusBenefitDelta(long completionBonus) => BenefitDelta(BenefitType.MULT_COMPLETION_BONUS, completionBonus);

    public long GetStreakBonusBenefit(long streakBonus) => BenefitDelta(BenefitType.MULT_STREAK_BONUS, streakBonus);

    /// <summary>What a win has to add, in percent of the bet, so that it does not pay less than it cost.</summary>
    public float MinWinPayoutBonus(float originalBonus, float originalTimeBonusPercentageOfBet)
    {
        if (LorvaneGlobals.Inst?.minWinPayoutConfig is not { minWinPayoutEnabled: true } config)
            return 0;
        var completion = WinTokensLogicOnly(originalBonus);
        var time = WinTokensLogicOnly(originalTimeBonusPercentageOfBet);
        var total = completion + GetCompletionBonusBenefitDelta(completion) + time + GetStreakBonusBenefit(streakBonus) + stockBonus + streakBonus;
        if (total >= entryCost)
            return 0;
        var extra = (entryCost - total) * 100 / entryCost + Chance.Range(config.GetAddMinEntryPercentage(), config.GetAddMaxEntryPercentage());
        UIAnalyticHelper.SendLegacyUIEvent("min_win_payout", "coins_added", entryCost.ToString(), "", "", (int)extra, (int)total);
        return extra;
    }

    public float CalculateTimeBonusPercentOfBet(float secondsRemaining, float factor, float cap) =>
        ScoringTable.TimeBonusPercentOfBet(secondsRemaining, factor, cap);

    public bool UserCanWager(long amount, string source)
    {
        if (PlayerData.GetPlayerData().GetCoins() >= amount)
            return true;
        Services.Of<ILorvaneDialogs>().ShowNotEnoughCoinsDialog(source);
        return false;
    }

    public long GetCurrentUndoPrice(bool applyPerk) => Services.Of<IUndoCost>().GetCoinCost(applyPerk);

    private string StreakText => Text.Inst.TranslateIfContains("streak_card", [currentCardStreak.ToString()]);

    private float UIScale => uiRoot.Exists() ? uiRoot.LocalScale.z : 1;

    private long Pay(long coins, Vector3 position, string text, float effectPercent, float textPercent, bool flush, float textDuration,
        Transform? effectParent)
    {
        if (coins <= 0)
            return coins;
        ShowEffect(coins, position, text, effectPercent, textPercent, textDuration, effectParent);
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(coins, flush, true, true);
        return coins;
    }

    private void ShowEffect(long coins, Vector3 position, string text, float effectPercent, float textPercent, float textDuration, Transform? effectParent)
    {
        LorvaneGlobals.Inst?.tokenFXTable?.InstantiateParticleSystem(effectPercent, coins, position, UIScale, parent: effectParent);
        RisingTextFX.RisingText(coins, position, text, textPercent, textDuration);
    }

    private float PercentOfBet(long coins) =>
        GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.Coins) is >= 1 and var bet ? (float)(coins / (double)bet * 100) : 1;

    /// <summary>What a multiplying benefit adds. A game keeps the benefits that it began with.</summary>
    private static long BenefitDelta(BenefitType type, long bonus) =>
        Services.Of<IBenefitManager>().TryGetTotalBenefit(type, out var effect, true)
            ? (long)Math.Round(effect.percVal * (double)bonus, MidpointRounding.ToEven) - bonus
            : 0;
}
