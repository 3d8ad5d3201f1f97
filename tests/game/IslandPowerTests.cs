/*
 * Deals real levels on a simulated table and checks the extra features that certain levels switch
 * on in the bottom bar and beside the cards. Each test first calls Deal, directly or through Wake,
 * which sets the static level number and the undo settings before the cards go out. It then
 * presses buttons, turns stock cards or clears runs, and lets time pass with StepFor, because
 * moves end only after their animations. Asserts placed before such a step look at the middle of a
 * move, those after it at the result. Errors gathered on the way are checked at the end through
 * the table.
 */
using static Card;

namespace Tests.Game;

/// <summary>What some islands have beside the waste pile: a held card, a second pile, the boomerang or the kangaroo.</summary>
public sealed class IslandPowerTests : IDisposable
{
    private const int BoomerangLevel = 166;
    private const int HoldLevel = 106;
    private const int TwoPilesLevel = 196;
    private const int KangarooLevel = 226;

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each case plays on its own
    /// table and Dispose takes that one down.
    /// </summary>
    private readonly DealtTable table = new(hasStars: true);

    private Lorvane Game => table.Game;

    private HudBottomController Bar => HudBottomController.Inst!;

    private BoomerangCardCtrl Boomerang => Locator.Inst.GetRequiredService<BoomerangCardCtrl>();

    public void Dispose() => table.Dispose();

    [Fact]
    public void TheHoldSlotTakesTheWasteCardAndGivesItBack()
    {
        Deal(HoldLevel);
        var first = Game.WastePileCards().TopWasteCard();
        // A second waste card is needed, so that the pile still has one to show when the slot
        // takes the top.
        Game.FlipNextStockCard(false, true);
        table.StepFor(3);
        var second = Game.WastePileCards().TopWasteCard();

        Bar.holdCardGrp!.OnButtonClicked();
        table.StepFor(3);
        Assert.Equal((second, first), (Game.myHoldCard, Game.WastePileCards().TopWasteCard()));
        // The stock card turned before would otherwise still be there to undo. Using the slot
        // empties the list, so no undo reaches back past it.
        Assert.Empty(Game.myUndoInfos);

        // The slot is full now, so the same button exchanges the two cards: the held one goes to
        // the pile and the pile's top goes to the slot.
        Bar.holdCardGrp.OnButtonClicked();
        table.StepFor(3);
        Assert.Equal((first, second), (Game.myHoldCard, Game.WastePileCards().TopWasteCard()));
        table.AssertNoErrors();
    }

    /// <summary>It isn't paid yet, but it is gone from the button, which shakes its head at another tap.</summary>
    [Fact]
    public void AWildCardInTheHoldSlotIsTheOneInUse()
    {
        // The inventory takes a difference, not a total. Subtracting the present count gives
        // exactly 3 wild cards, whatever was there before, and the counts below rely on that.
        StoreInventory.Inst.ApplyWildDelta(3 - StoreInventory.Inst.wildCount.Data, "test", false);
        Deal(HoldLevel);
        Bar.wildGrp.Show();
        table.StepFor(1);
        Bar.wildGrp.OnWildButtonClicked();
        table.StepFor(3);
        Bar.holdCardGrp!.OnButtonClicked();
        table.StepFor(3);
        Assert.Equal(CardType.Wild, Game.myHoldCard?.cardType);
        Tap();
        // Of the 3 wild cards one is in the slot, so the button shows 2. The tap must bring no
        // second one to the pile.
        Assert.Equal(("2", false, true), (Bar.wildGrp.wildCountTextUI.Text, Game.IsWildCardAtTopOfWaste(), Shakes()));
        table.StepFor(3);

        // The exchange puts the wild card back on the waste pile, where the next cleared card uses
        // it up.
        Bar.holdCardGrp.OnButtonClicked();
        table.StepFor(3);
        Assert.True(Game.CheckCardClearable(Game.PlayfieldCards().GetPlayableCards()[0], true, false, false));
        table.StepFor(3);
        Tap();
        // With the first wild card spent, 2 are left. The tap now puts one of them on the pile, so
        // the button shows 1 and doesn't shake.
        Assert.Equal(("1", true, false), (Bar.wildGrp.wildCountTextUI.Text, Game.IsWildCardAtTopOfWaste(), Shakes()));
        table.AssertNoErrors();

        void Tap()
        {
            // The step is short on purpose: after a long one the shake would be over, and Shakes
            // would find another animator state.
            Bar.wildGrp.OnWildButtonClicked();
            table.StepFor(0.2f);
        }

        bool Shakes() => Bar.wildGrp.panel!.GetComponent<Animator>()!.StateOn().Name == "Invalid";
    }

    [Fact]
    public void TheTopsOfTwoPilesSwapIfTheyFitAndComeBackWithUndo()
    {
        Deal(TwoPilesLevel);
        Assert.True(Game.IsDoubleWasteEnabled());
        // The ranks are set by hand, as the deal decides them otherwise. Seven and Nine are two
        // apart, so the first press must change nothing.
        var (left, right) = (Game.WastePileCards().TopWasteCard()!, Game.WastePileTwoCards().TopWasteCard()!);
        (left.faceValue, right.faceValue) = (FaceValue.Seven, FaceValue.Nine);
        Bar.doubleWasteGrp!.OnButtonClicked(true);
        table.StepFor(3);
        Assert.Same(left, Game.WastePileCards().TopWasteCard());

        // Eight is next to Seven, so the same press works now. The stock is counted before it, to
        // show the one card it costs.
        right.faceValue = FaceValue.Eight;
        var stock = Game.StockCards().NumberOfCardsLeft();
        Bar.doubleWasteGrp.OnButtonClicked(true);
        table.StepFor(3);
        // The pile that gave its last card gets one from the stock.
        Assert.Equal((left, 1, stock - 1), (Game.WastePileTwoCards().TopWasteCard(), Game.WastePileCards().NumberOfCardsLeft(), Game.StockCards().NumberOfCardsLeft()));

        // One undo takes back the whole press: both tops return and so does the card drawn from
        // the stock.
        Services.Of<IUndoAction>().Execute();
        table.StepFor(3);
        Assert.Equal((left, right, stock), (Game.WastePileCards().TopWasteCard(), Game.WastePileTwoCards().TopWasteCard(), Game.StockCards().NumberOfCardsLeft()));
        table.AssertNoErrors();
    }

    /// <summary>The card of the other pile is spent first, and the wild one stays the player's.</summary>
    [Fact]
    public void AWildCardIsNotPaidByWhatTheOtherPileTakes()
    {
        var inventory = StoreInventory.Inst;
        inventory.ApplyWildDelta(1, "test", false);
        // Counted after the gift and before the wild card is played. Playing it alone must not
        // lower this number, only using it up does.
        var owned = inventory.GetInventoryCountForRewardType(RewardType.WILD);
        Deal(TwoPilesLevel);
        Game.StartBuyWild();
        table.StepFor(1);
        Assert.True(Game.IsWildCardAtTopOfWaste());

        var card = Game.PlayfieldCards().GetPlayableCards().ToArray().First(static one => one.cardType == CardType.Normal);
        // One rank above the top of the second pile makes the card fit there, while the wild card
        // on the first pile would take it as well. This is the choice under test.
        card.faceValue = IncreaseFaceValue(Game.WastePileTwoCards().TopWasteCard()!.faceValue);
        Assert.True(Game.CheckCardClearable(card, true, false, false));
        table.StepFor(3);
        Assert.Equal((card, owned), (Game.WastePileTwoCards().TopWasteCard(), inventory.GetInventoryCountForRewardType(RewardType.WILD)));

        // Here the first pile is named as the target, so the card lands on the wild one. Only now
        // does the count fall by one.
        Assert.True(Game.CheckCardClearableHelper(Game.PlayfieldCards().GetPlayableCards()[0], Game.WastePileCards(),
            Game.GetPlayField().wastePilePosition, false, true, false, false));
        Assert.Equal(owned - 1, inventory.GetInventoryCountForRewardType(RewardType.WILD));
        table.AssertNoErrors();
    }

    [Fact]
    public void ThreeInARowChargeTheBoomerangAndATurnOfTheStockEmptiesItBefore()
    {
        Deal(BoomerangLevel);
        // Two in a row are one short of the charge, so the turn of the stock sets the streak back
        // to 0.
        table.PlayRun(2);
        table.StepFor(3);
        Game.FlipNextStockCard(false, true);
        table.StepFor(3);
        Assert.Equal(0, Boomerang.GetCurrentBoomerangStreak());

        table.PlayRun(3);
        table.StepFor(3);
        Assert.True(Boomerang.HasPassedCurrentLevelStreakRequirement());
        // Undo takes one card off the streak, from 3 to 2, even though the charge was already
        // reached.
        Services.Of<IUndoAction>().Execute();
        table.StepFor(3);
        Assert.Equal(2, Boomerang.GetCurrentBoomerangStreak());

        // One more card makes 3 again. The turn of the stock after it leaves the streak alone,
        // unlike the one after two cards.
        table.PlayRun(1);
        table.StepFor(3);
        Game.FlipNextStockCard(false, true);
        table.StepFor(3);
        Assert.Equal(3, Boomerang.GetCurrentBoomerangStreak());
        table.AssertNoErrors();
    }

    /// <summary>The waste card goes with it and lies on top again; the hit card lies below.</summary>
    [Theory]
    [InlineData(CardType.Normal, true)]
    [InlineData(CardType.HazardTrap, false)]
    public void TheBoomerangTakesACardAndSparesTheWasteCard(CardType type, bool isTaken)
    {
        Deal(BoomerangLevel);
        table.PlayRun(3);
        table.StepFor(3);
        // The click only arms the boomerang. It flies with the next card that is cleared, which is
        // the victim below.
        Bar.boomerangView!.OnBoomerangCardClick(false);
        table.StepFor(3);
        Assert.True(Boomerang.CanActivateBoomerangCardInCurrentLevel());

        var waste = Game.WastePileCards().TopWasteCard()!;
        var victim = Game.PlayfieldCards().GetPlayableCards()[0];
        victim.SetHazardCard(type != CardType.Normal, type, false);
        // The card must fit the waste card, or the move that sends the boomerang off would be
        // refused.
        victim.faceValue = IncreaseFaceValue(waste.faceValue);
        Assert.True(Game.CheckCardClearable(victim, true, false, false));
        // Input is locked during the flight. The long step that follows covers the way there and
        // back.
        Assert.False(Game.ShouldCheckInput());
        table.StepFor(10);

        Assert.Same(waste, Game.WastePileCards().TopWasteCard());
        // A normal card leaves the table, a trap stays on it. The streak is used up in both cases,
        // as the next line shows.
        Assert.Equal(!isTaken, Game.PlayfieldCards().GetAllCards().Contains(victim));
        Assert.Equal((0, false, true), (Boomerang.GetCurrentBoomerangStreak(), Boomerang.IsInClickedAndActiveState(), Game.ShouldCheckInput()));
        table.AssertNoErrors();
    }

    /// <summary>S turns a stock card, C clears one of the table, U takes the last move back.</summary>
    [Theory]
    [InlineData("SSS", 0.6f, false)]
    [InlineData("SSSC", 0, false)]
    [InlineData("SSSCCC", 0.4f, false)]
    [InlineData("SSSCU", 0.6f, false)]
    [InlineData("SSSSS", 1, true)]
    [InlineData("CCCCCS", 1, true)]
    [InlineData("SSSSSU", 0.8f, false)]
    public void FiveMovesOfOneKindWakeTheKangaroo(string moves, float charge, bool isAwake)
    {
        var kangaroo = Wake(moves);
        // Each move of one kind adds 0.2. A move of the other kind sets a started meter to 0 and
        // isn't counted itself, so SSSCCC ends at 0.4. A full meter keeps its charge when the kind
        // changes, as in CCCCCS. Undo restores the value before the move, 0.6 for SSSCU. Rounding
        // hides the error of adding floats.
        Assert.Equal((charge, isAwake), (MathF.Round(kangaroo.progressMeter.Value, 2), kangaroo.panel!.Transform.Find("up")!.GameObject.ActiveSelf));
        table.AssertNoErrors();
    }

    [Theory]
    [InlineData("up", FaceValue.King, FaceValue.Ace)]
    [InlineData("down", FaceValue.Ace, FaceValue.King)]
    [InlineData("down", FaceValue.Nine, FaceValue.Eight)]
    public void TheKangarooPunchesTheWasteCardOnceAndLeavesWithTheNextMove(string way, FaceValue before, FaceValue after)
    {
        var kangaroo = Wake("SSSSS");
        var waste = Game.WastePileCards().TopWasteCard()!;
        // Set after waking, since each turned stock card puts a new card on top of the pile.
        waste.faceValue = before;
        if (way == "up")
            kangaroo.OnIncreaseWasteCardFaceValueClicked();
        else
            kangaroo.OnDecreaseWasteCardFaceValueClicked();
        Assert.False(Game.ShouldCheckInput());
        table.StepFor(2);
        // The punch moves the rank by one and wraps around at the ends, King to Ace and Ace to
        // King. It also empties the meter and gives the input back.
        Assert.Equal((after, 0f, true), (waste.faceValue, kangaroo.progressMeter.Value, Game.ShouldCheckInput()));
        // The five moves that woke it can't be undone after the punch.
        Assert.Empty(Game.myUndoInfos);
        Assert.Equal("proud", kangaroo.kangarooAnimator.StateOn().Name);

        Move('S');
        Assert.Equal("away", kangaroo.kangarooAnimator.StateOn().Name);
        table.AssertNoErrors();
    }

    /// <summary>What a booster clears meanwhile would wake it again.</summary>
    [Fact]
    public void NobodyPunchesTwiceAtOnce()
    {
        var kangaroo = Wake("SSSSS");
        kangaroo.OnIncreaseWasteCardFaceValueClicked();
        // A tenth of a second leaves the first punch under way, so the run and the second press
        // both fall into it.
        table.StepFor(0.1f);
        table.PlayRun(1);
        kangaroo.OnIncreaseWasteCardFaceValueClicked();
        table.StepFor(3);
        table.AssertGoesOn();
    }

    /// <summary>
    /// Deals the level and plays one move for each letter. The view is searched for among inactive
    /// objects too, since it may be asleep when the moves end.
    /// </summary>
    private KangarooCardView Wake(string moves)
    {
        Deal(KangarooLevel);
        foreach (var move in moves)
            Move(move);
        return Game.CardsRoot!.GetComponentInChildren<KangarooCardView>(true)!;
    }

    /// <summary>
    /// A letter other than S and C counts as undo. The two seconds let each move finish before the
    /// next one starts.
    /// </summary>
    private void Move(char move)
    {
        switch (move)
        {
            case 'S':
                Game.FlipNextStockCard(false, true);
                break;
            case 'C':
                table.PlayRun(1);
                break;
            default:
                Services.Of<IUndoAction>().Execute();
                break;
        }
        table.StepFor(2);
    }

    /// <summary>
    /// The order matters: level number, undo settings and the changes to the level data must be in
    /// place before the table deals. All cards are made normal, so that no other kind disturbs the
    /// moves.
    /// </summary>
    private void Deal(int number)
    {
        new GameObject("Islands").AddComponent<IslandManager>();
        Lorvane.currentLevelText = number;
        LorvaneOnboardingConfig.Inst!.startLevelToShowUndoForRegularFlow = number;
        // Without one, and before the lesson, there is no undo button to follow.
        StoreInventory.Inst.ApplyUndoItemDelta(1, "test", false);
        // The number is padded to four digits, so 106 loads main/PlayV0106.
        var level = LevelFiles.Load($"main/PlayV{number:0000}")!;
        for (var i = 0; i < level.cardData.Length; i++)
            level.cardData[i].cardType = CardType.Normal;
        // A moku from the stock would play a show of its own.
        level.mokuBlackMax = level.mokuWildMax = 0;
        table.Deal(level);
        table.StepFor(3);
    }
}
