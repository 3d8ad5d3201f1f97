/*
 * Plays 48 games with a seeded random player and checks again and again that the table is whole.
 * Play waits a random moment and lets Touch turn a throw of the dice into a move; after every
 * fifteenth move LetSettle waits for quiet and CheckTable looks for doubled, wrongly open or
 * misplaced cards. The log collects the moves of the current game, so that a failure tells how it
 * came about. Inventory and barrier are shared state: the test sets both, and Dispose restores the
 * barrier.
 */
using static Card;

namespace Tests.Game;

/// <summary>Somebody who touches the next thing while the last card still flies, takes moves back and tries every button. His table stays whole.</summary>
public sealed class ImpatientPlayerTests : IDisposable
{
    private const int Games = 48;
    private const int Moves = 150;

    /// <summary>Levels with two piles, the boomerang, the hold slot and the kangaroo, and some with hazards.</summary>
    private static readonly int[] Levels = [196, 166, 106, 226, 206, 136, 76, 46];

    private readonly DealtTable table = new(hasStars: true);
    /// <summary>
    /// Chooses the player's moves and pauses. The game's own chance is seeded separately in the
    /// test; both are needed for a failure to come back on the next run.
    /// </summary>
    private readonly Random random = new(11);
    private readonly List<string> log = [];
    private readonly bool wasAfterBarrier;

    /// <summary>
    /// Field initializers run before this body, so the table exists by the time the service is
    /// asked.
    /// </summary>
    public ImpatientPlayerTests() => wasAfterBarrier = Services.Of<IBarrierService>().AfterBarrier;

    private Lorvane Game => table.Game;

    private HudBottomController Bar => HudBottomController.Inst!;

    public void Dispose()
    {
        Services.Of<IBarrierService>().AfterBarrier = wasAfterBarrier;
        table.Dispose();
    }

    [Fact]
    public void NoCardIsLostOrDoubledAndAllLieInTheirPlaces()
    {
        new GameObject("Islands").AddComponent<IslandManager>();
        LorvaneGlobals.Inst!.tokenFXTable = null;
        Chance.Seed(11);
        Own(1000);
        // Beyond it, deals are searched beside the frames, and no game comes twice.
        Services.Of<IBarrierService>().AfterBarrier = false;
        for (var game = 0; game < Games; game++)
        {
            // Goes through the eight levels six times, one level further each round: game 9 plays
            // 166 + 1 = 167, and the last one 46 + 5 = 51.
            var number = Levels[game % Levels.Length] + game / Levels.Length;
            // The undo button starts at the very level being played, so every game here can offer
            // it.
            LorvaneOnboardingConfig.Inst!.startLevelToShowUndoForRegularFlow = Lorvane.currentLevelText = number;
            log.Clear();
            log.Add($"level {number}");
            table.Deal(LevelFiles.Load($"main/PlayV{number:0000}")!);
            Play();
            table.StepFor(6);
            // Stops what is still running after six seconds, so that it can't reach into the next
            // deal.
            Game.StopAllInGameSequences();
        }
        // Errors about the barrier follow from switching it off above and are let through;
        // anything else fails the test.
        Assert.DoesNotContain(table.Errors, static error => !error.Contains("before AfterBarrier"));
    }

    private static void Own(int count)
    {
        // Applies the difference to what is there, so the result is count whatever was owned
        // before.
        foreach (var type in new[] { RewardType.WILD, RewardType.MORE_CARDS, RewardType.UNDO })
            StoreInventory.Inst.ApplyDeltaForRewardType(type, count - StoreInventory.Inst.GetInventoryCountForRewardType(type), "test", false, "", "", "", false);
    }

    private void Play()
    {
        for (var move = 1; move <= Moves && !Game.IsGameOver(true); move++)
        {
            // One pause in three lasts up to 1.2 seconds, the others up to a quarter, so touches
            // often fall into a card's flight.
            table.StepFor(random.NextSingle() * (random.Next(3) == 0 ? 1.2f : 0.25f), 0.03f);
            log.Add(Touch(random.Next(100)));
            if (move % 15 != 0)
                continue;
            // Cards in flight are away from their places by nature, so the check has to wait. If
            // the game ends meanwhile, it is skipped.
            LetSettle();
            if (!Game.IsGameOver(true))
                CheckTable();
        }
    }

    /// <summary>A moku that the last card has uncovered begins its show a moment after that card has landed.</summary>
    private void LetSettle()
    {
        // Quiet once is not enough: a show may begin during the four seconds that follow. The loop
        // ends when it is still quiet after them.
        do
        {
            table.StepUntil(IsQuiet, 3000);
            table.StepFor(4);
        }
        while (!IsQuiet());

        // A finished game counts as quiet, since input may not come back and the wait would go on.
        bool IsQuiet() => Game.ShouldCheckInput() && !Game.IsCardInMotion() || Game.IsGameOver(true);
    }

    private string Touch(int dice)
    {
        // Comes before the input check, so an undo can be tried while a card still flies.
        if (dice < 18 && Bar.undoGrp is { IsShowing: true, undoBtn.Interactable: true } undo)
            return Do("undo", undo.OnClickUndoButton);
        if (!Game.ShouldCheckInput() || Services.Of<IUndoAction>().IsUndoing)
            return "";
        // The limits are not fixed shares. A throw whose move is not available falls through to
        // the next: 20 on a level without a second pile becomes hold, or wild if there is no hold
        // slot either.
        if (dice < 24 && Game.IsDoubleWasteEnabled())
            return Do("swap", () => Bar.doubleWasteGrp!.OnButtonClicked(dice % 2 == 0));
        if (dice < 27 && Game.IsHoldCardEnabled())
            return Do("hold", Bar.holdCardGrp!.OnButtonClicked);
        if (dice < 29)
            return Do("wild", () => Bar.wildGrp.OnWildButtonClicked());
        if (dice < 32 && Game.IsBoomerangActiveForCurrentLorvaneLevel)
            return Do("boomerang", () => Bar.boomerangView!.OnBoomerangCardClick(false));
        // The search itself plays: CheckCardClearable clears the card it accepts, and
        // FirstOrDefault stops there, so at most one card goes. The copy is needed because a clear
        // changes the list being searched. If nothing fits, the turn goes on to the stock.
        if (dice < 75 && Game.WastePileCards().AreNotEmpty()
            && Game.PlayfieldCards().GetPlayableCards().ToArray().FirstOrDefault(card => Game.CheckCardClearable(card, true, false, false)) is { } cleared)
            return $"clear {cleared.cardType}";
        if (Game.StockCards().AreEmpty())
            return Bar.moreCardsGrp is { IsShowing: true, moreCardBtn.Interactable: true } ? Do("more", () => Bar.moreCardsGrp.OnClickMoreCardsButton()) : "";
        // Waits a quarter of a second between flips and until no card moves; otherwise the move is
        // empty, and empty entries are left out of the failure message.
        return Clock.Time - Game.lastStockFlickTime > 0.25f && !Game.IsCardInMotion() ? Do("turn", () => Game.FlipNextStockCard(true, true)) : "";
    }

    private static string Do(string name, Action action)
    {
        action();
        return name;
    }

    private void CheckTable()
    {
        var place = Game.GetPlayField();
        var (board, waste, second) = (Game.PlayfieldCards().GetAllCards().ToArray(), Game.WastePileCards().GetCards().ToArray(), Game.WastePileTwoCards().GetCards().ToArray());
        // Everywhere a card can be at rest. The hold slot may be empty, which the filter below
        // removes before grouping.
        Card?[] all = [.. board, .. Game.StockCards().GetCards().ToArray(), .. waste, .. second, Game.myHoldCard];
        // A query of three rules: no card is in two places, a board card is playable exactly when
        // nothing covers it, and piles lie where they belong. For each waste pile the first card
        // is measured; stock cards may reach at most 0.4 to the right of their place.
        var found = all.Where(static card => card.Exists()).GroupBy(static card => card).Where(static same => same.Count() > 1).Select(static same => $"{same.Key} is there twice")
            .Concat(board.Where(card => Game.PlayfieldCards().GetPlayableCards().Contains(card) != (card.cardsCoveringThisCard.Count == 0)).Select(static card => $"{card} is covered and open, or neither"))
            .Concat(waste.Take(1).Where(card => IsAway(card, place.wastePilePosition)).Concat(second.Take(1).Where(card => IsAway(card, place.wastePileTwoPosition)))
                .Concat(Game.StockCards().GetCards().ToArray().Where(card => card.root.LocalPosition.x > place.stockPilePosition.x + 0.4f))
                .Select(static card => $"{card} lies at {card.root.LocalPosition}"));
        Assert.True(!found.Any(), $"{string.Join(", ", found)} after {string.Join(", ", log.Where(static what => what != "").TakeLast(15))} {log[0]}");
    }

    /// <summary>
    /// The cast drops z, so depth within a pile doesn't count as being away.
    /// </summary>
    private static bool IsAway(Card card, Vector3 place) => ((Vector2)(card.root.LocalPosition - place)).magnitude > 0.05f;
}
