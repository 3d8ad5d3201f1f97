using static GoalSpecialEventData;

namespace Tests.Road;

/// <summary>
/// Counts one game by nothing but what happens at its table, and compares with it whatever was running: quests, events, bingos, races and streaks.
/// </summary>
internal sealed class Recount : IDisposable
{
    /// <summary>So many last cards that stamp nothing are worth one that does.</summary>
    private const int Misses = 3;

    private readonly List<(string Name, Func<long> Value, Func<long> Wanted)> counters = [];
    private readonly Dictionary<object, int> cleared = [];
    private readonly long coins = RoadPlayer.Coins;
    private readonly bool wasNew = !Level.completed;
    private readonly int stars = Level.starCount;
    private int stock = StockLeft;

    /// <summary>Colour and face of each card when it was cleared. Afterwards it may become another.</summary>
    private readonly Dictionary<Card, string> faces = [];

    /// <summary>Begins when the cards lie.</summary>
    public Recount()
    {
        Services.Of<ICardsCleared>().OnCardCleared += See;
        RememberDeal(Services.Of<ICardsCleared>());
        foreach (var quest in GoalSyncNamespace.Inst.Goals.Where(static quest => quest.IsActive() && !quest.IsComplete() && !IsOver(quest)))
            Watch(quest.Id, () => Math.Min(quest.Current, quest.Target), before => IsOver(quest) ? before : Math.Min(Grown(quest, before), quest.Target));
        WatchStreak("whack-a-win", DozodUVezEventSyncService.Inst, true);
        WatchStreak("power streak", PowerStreakEventSyncService.Inst, false);
        WatchBingo();
        if (StarRewardsDBCfg.Inst?.GetCurrentStarReward(true) is { } chest && StarBonusStatsSyncData.Inst.GoldStarCount < chest.targetStarCount)
            Watch("the star chest", static () => StarBonusStatsSyncData.Inst.GoldStarCount, before => before + Level.starCount - stars);
        if (IsBehindEnd)
            Watch("the way behind the end", static () => EndOfWorldSyncNamespace.Inst.CurrentSeasonProgressingLevelIndex, before => before + NewWins);
        else
            Watch("the map", static () => Math.Max(1, Lorvane.Inst!.GetUnlockedLevel(Lorvane.TrackId)), before => before + NewWins);
    }

    private static bool IsBehindEnd => Lorvane.Inst!.IsActiveGameTypeEndOfWorld();

    private static LevelStatusData Level =>
        (IsBehindEnd ? Services.Of<IEndOfWorldManager>().GetLevelStatusData(Lorvane.Inst!.EndOfWorldLevelIndex) : Lorvane.Inst!.GetCurrentLSD()) ?? new LevelStatusData();

    /// <summary>Its time may run out while a game is played.</summary>
    private static bool IsOver(GoalSyncBaseData quest) => (quest as GoalTimedSyncData)?.IsExpired() == true;

    private static int StockLeft => Lorvane.Inst!.coreGame.StockCards().NumberOfCardsLeft();

    private static int Wins => LorvaneResults.Inst!.wonLastGame ? 1 : 0;

    /// <summary>Null if a moku took the last cards, and an older one lies on top of the pile.</summary>
    private string? LastFace => Lorvane.Inst!.lastCardCleared is { } last ? faces.GetValueOrDefault(last) : null;

    private int NewWins => wasNew ? Wins : 0;

    public void Dispose() => Services.Of<ICardsCleared>().OnCardCleared -= See;

    /// <summary>What doesn't agree, once the results stand.</summary>
    public IEnumerable<string> Differences() => counters.Select(static one => (one.Name, Value: one.Value(), Wanted: one.Wanted()))
        .Where(static one => one.Value != one.Wanted).Select(static one => $"{one.Name} stands at {one.Value}, by the recount at {one.Wanted}");

    /// <summary>Some powers clear cards while they are dealt.</summary>
    private void RememberDeal(ICardsCleared cards)
    {
        cleared[typeof(Card)] = cards.GetNumClearedForProgressType(ProgressType.CLEAR_CARD);
        foreach (var suit in Enum.GetValues<Card.Suit>())
            cleared[suit] = cards.GetNumClearedForSuit(suit);
        foreach (var face in Enum.GetValues<Card.FaceValue>())
            cleared[face] = cards.GetNumClearedForFaceValue(face);
        foreach (var type in Enum.GetValues<Card.CardType>())
            cleared[type] = cards.GetNumClearedForCardType(type);
    }

    private void Watch(string name, Func<long> value, Func<long, long> grown)
    {
        var before = value();
        counters.Add((name, value, () => grown(before)));
    }

    /// <param name="isKeptWhenFull">Whether a full streak waits for its prize. Another one can still be lost.</param>
    private void WatchStreak(string name, StreakEventSyncNamespace streak, bool isKeptWhenFull)
    {
        if (!streak.HasCurrentActiveEvent() || streak.HasCurrentEventExpired())
            return;
        var most = streak.GetFinalStreakTarget;
        Watch(name, () => streak.GetCurrentStreakCount, before => !wasNew || isKeptWhenFull && before == most ? before : Math.Min(before + 1, most) * Wins);
    }

    /// <summary>A prize that waits holds up both kinds, and only one of them counts a level.</summary>
    private void WatchBingo()
    {
        IBaseBingoProgressionController one = Services.Of<IBingoProgressionController>(), two = Services.Of<IBingoV2ProgressionController>();
        if (one.IsRewardReadyToCollect())
            return;
        if (BingoSyncDataService.Inst.IsCurrentEventEligibleForProgression())
            WatchCards(one, Services.Of<IBingoEventManager>());
        else if (BingoV2SyncDataService.Inst.IsCurrentEventEligibleForProgression())
            WatchCards(two, Services.Of<IBingoV2EventManager>());
    }

    /// <summary>The first kind stores a cell more than its card has.</summary>
    private void WatchCards(IBaseBingoProgressionController bingo, IBaseBingoEventManager manager)
    {
        if (bingo.TryLoadBingoCellSyncData() is not { } cells)
            return;
        var size = manager.GetBingoCardCellCount();
        for (var card = 0; card < manager.GetNumBingoCards(); card++)
        {
            var number = card;
            var open = cells.Skip(card * size).Take(size).Where(static cell => !cell.IsFilled).Select(static cell => cell.GetColorFaceKey()).ToHashSet();
            Watch($"bingo card {card + 1}", Value, before => LastFace is { } face ? before + NewWins * (open.Contains(face) ? Misses : 1) : Value());

            long Value() => bingo.TryLoadBingoCellSyncData()!.Skip(number * size).Take(size).Count(static cell => cell.IsFilled) * Misses + bingo.LoadBingoFreeDaubMeterData(number);
        }
    }

    private void See(IInGameCard card)
    {
        stock = StockLeft + card.CardType switch { Card.CardType.MokuPlus3 => 3, Card.CardType.MokuPlus5 => 5, _ => 0 };
        if (card is Card own)
            faces[own] = $"{own.GetCardColorType()}{own.faceValue}";
        foreach (var trait in card.Suits().Cast<object>().Concat(card.FaceValues().Cast<object>()).Append(card.CardType).Append(typeof(Card)))
            cleared[trait] = cleared.GetValueOrDefault(trait) + 1;
    }

    private long Grown(GoalSyncBaseData quest, long before) => quest switch
    {
        GoalSpecialEventSyncData => Amount(((GoalSpecialEventData)quest.GetGoalData()!).GetProgressType()) is { } amount ? before + amount : quest.Current,
        GoalPlayGamesSyncData => before + 1,
        GoalWinGamesSyncData => before + Wins,
        GoalCompleteGamesSyncData => before + NewWins,
        GoalWinStreakSyncData => (before + 1) * Wins,
        GoalSurplusStockCardsSyncData => before + stock * Wins,
        GoalCollectCoinsSyncData => before + RoadPlayer.Coins - coins,
        GoalClearCardNumberSyncData cards => before + cleared.GetValueOrDefault(
            cards.GetGoalData() is GoalClearCardNumberData { cardType: not Card.CardType.Normal and var type } ? type : (Card.FaceValue)cards.faceValue.Data),
        GoalClearSuitSyncData cards => before + cleared.GetValueOrDefault((Card.Suit)cards.suit.Data)
            + (BenefitManager.Inst.TryGetTotalBenefit(BenefitType.EXTRA_SUIT_PROGRESS, out var perk, true) ? perk.countVal : 0),
        // What a level has brought once, its record doesn't tell again.
        GoalSanctuaryStreakStarSyncData when wasNew => before + (LorvaneResults.Inst!.wonLastGame && Level.streaked ? 1 : 0),
        GoalSanctuaryTimeStarSyncData when wasNew => before + (Level.speeded ? 1 : 0),
        _ => quest.Current,
    };

    /// <summary>Null for what the table doesn't show.</summary>
    private long? Amount(ProgressType type) => type switch
    {
        ProgressType.WIN_GAMES => Wins,
        ProgressType.WIN_NEW_GAMES => NewWins,
        ProgressType.CLEAR_CARD => cleared.GetValueOrDefault(typeof(Card)),
        ProgressType.COLLECT_HEARTS => cleared.GetValueOrDefault(Card.Suit.Heart),
        ProgressType.COLLECT_SPADES => cleared.GetValueOrDefault(Card.Suit.Spade),
        ProgressType.COLLECT_DIAMONDS => cleared.GetValueOrDefault(Card.Suit.Diamond),
        ProgressType.COLLECT_CLUBS => cleared.GetValueOrDefault(Card.Suit.Club),
        ProgressType.CLEAR_ACE => cleared.GetValueOrDefault(Card.FaceValue.Ace),
        ProgressType.CLEAR_KING => cleared.GetValueOrDefault(Card.FaceValue.King),
        ProgressType.CLEAR_QUEEN => cleared.GetValueOrDefault(Card.FaceValue.Queen),
        ProgressType.CLEAR_JACK => cleared.GetValueOrDefault(Card.FaceValue.Jack),
        ProgressType.COLLECT_COINS => RoadPlayer.Coins - coins,
        ProgressType.SURPLUS_STOCK_CARDS => stock * Wins,
        ProgressType.COLLECT_SCAVENGER => Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ScavengerHuntV2),
        ProgressType.CATCH_ZUV => 0,
        ProgressType.COLLECT_RED_STAR or ProgressType.COLLECT_TRIBUTES => null,
        _ => throw new NotSupportedException($"No event of the calendar counts {type}"),
    };
}
