/// <summary>The stock that a layout asks for.</summary>
public interface IDetermineBaseNumberOfStockCardsFromPlayfield
{
    int GetBaseNumberOfStockCardsForPlayfield();
}

/// <summary>One thing that makes the stock larger or smaller.</summary>
public interface IStockCardCountChangeLogic
{
    int GetChangeToStockCardCount(int currentStockCardCount);
}

/// <summary>How many cards the stock of a deal gets.</summary>
public class DetermineNumberOfStockCards(IDetermineBaseNumberOfStockCardsFromPlayfield determineBaseCardCount, IStockCardCountChangeLogic benefitsLogic,
    IStockCardCountChangeLogic positiveMechanicsLogic, IStockCardCountChangeLogic predeterminedGameLogic, IStockCardCountChangeLogic stockCardCapLogic)
{
    /// <summary>The cap of what the pools can supply comes last and may go below the usual least stock.</summary>
    public int NumberOfStockCards()
    {
        var wanted = determineBaseCardCount.GetBaseNumberOfStockCardsForPlayfield();
        var count = wanted + predeterminedGameLogic.GetChangeToStockCardCount(wanted);
        count += positiveMechanicsLogic.GetChangeToStockCardCount(count);
        count += benefitsLogic.GetChangeToStockCardCount(count);
        count = Math.Max(Math.Min(count, Lorvane.PreferredStockCardCountLimit), Math.Min(wanted, PlayfieldData.PreferredMinimumStockCards));
        return count + stockCardCapLogic.GetChangeToStockCardCount(count);
    }
}

/// <summary>A tutorial keeps its own stock, whatever the server has tuned.</summary>
public class DetermineBaseNumberOfStockCardsFromPlayfield(IPlayfieldData playfieldData, bool isTutorial) : IDetermineBaseNumberOfStockCardsFromPlayfield
{
    public int GetBaseNumberOfStockCardsForPlayfield() => isTutorial ? playfieldData.BaselineStockCardCount : playfieldData.StockCardCount;
}

public class StockCardCountLogicForPredeterminedGame(bool shouldPredetermineGame, int numBonusCardsForPredeterminingGame) : IStockCardCountChangeLogic
{
    public int GetChangeToStockCardCount(int currentStockCardCount) => shouldPredetermineGame ? numBonusCardsForPredeterminingGame : 0;
}

/// <summary>Helpful cards on the table cost some of the stock.</summary>
public class StockCardCountLogicForPositiveMechanics(IPlayfieldData currentLevelPFData, bool allowPositiveMechanicsOnPf) : IStockCardCountChangeLogic
{
    public int GetChangeToStockCardCount(int currentStockCardCount) => allowPositiveMechanicsOnPf ? -currentLevelPFData.PosMechStockMinus : 0;
}

/// <summary>Never more than the pools hold. One card is kept for the waste pile.</summary>
public class StockCardCountCapLogic(int deckSize, int extraDeckSize, int deckUsedCount, int extraDeckUsedCount) : IStockCardCountChangeLogic
{
    public int GetChangeToStockCardCount(int currentStockCardCount)
    {
        var available = deckSize - deckUsedCount - 1 + extraDeckSize - extraDeckUsedCount;
        if (available >= currentStockCardCount)
            return 0;
        HOKU.Error("Not enough cards to deal all stock card, will deal as many as possible", HOKU.Topic.SOLITAIRE_GAME,
            currentStockCardCount.ToString(), available.ToString());
        return available - currentStockCardCount;
    }
}

/// <summary>The rewards of a running power streak: they come on top of the stock, or are only its least size, as the event says.</summary>
public class DetermineMinNumberOfStockCardsFromBenefits(IBenefitManager? benefitManager, IPowerStreakProgressionController? powerStreakProgressionCtrl)
    : IStockCardCountChangeLogic
{
    private static readonly BenefitType[] CardBenefits =
    [
        BenefitType.ADD_STOCK_CARD, BenefitType.MOKU_RED_STOCK, BenefitType.MOKU_BLACK_STOCK, BenefitType.GOLDEN_MOKU_STOCK,
        BenefitType.MOKU_BLOSSOM_STOCK, BenefitType.VOLCANO_STOCK, BenefitType.WILD_STOCK, BenefitType.SPLIT_CARD_STOCK,
    ];

    public int GetChangeToStockCardCount(int currentStockCardCount)
    {
        if (benefitManager == null)
        {
            HOKU.Error("null BenefitManager, return zero for StockCardCountWithAddedBenefits", HOKU.Topic.SOLITAIRE_GAME);
            return 0;
        }
        if (!ShouldCheckMinStockCount(powerStreakProgressionCtrl))
            return 0;
        var rewards = 0;
        foreach (var type in CardBenefits)
            if (benefitManager.TryGetTotalBenefit(type, out var effect, true))
                rewards += effect.GetTotalCountBySourceType(BenefitSourceType.PowerStreak);
        var change = ShouldAddStockCards(powerStreakProgressionCtrl) ? rewards : Math.Max(rewards - currentStockCardCount, 0);
        powerStreakProgressionCtrl!.SendAddedExtraCardsAnalytic(change);
        return change;
    }

    public static bool ShouldCheckMinStockCount(IPowerStreakProgressionController? powerStreakProgressionCtrl)
    {
        if (powerStreakProgressionCtrl != null)
            return powerStreakProgressionCtrl.HasCurrentActiveEvent();
        HOKU.Error("null PowerStreakProgressionController, return false for ShouldCheckMinStockCount", HOKU.Topic.SOLITAIRE_GAME);
        return false;
    }

    public static bool ShouldAddStockCards(IPowerStreakProgressionController? powerStreakProgressionCtrl) =>
        powerStreakProgressionCtrl?.HasCurrentActiveEvent() == true
        && powerStreakProgressionCtrl.GetCurrentEventConfig() is { AddStockCards: true };
}
