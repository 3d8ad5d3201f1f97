/*
 * Plays four kinds of hazard card on a dealt table and checks their state, their payment and how
 * they leave or return. A table test first calls Deal with a level that holds the hazard, then
 * finds the card, because it exists only after dealing. Hit then makes one successful move on it
 * and waits until input is open again. ARandomRewardIsSettledOnce needs no dealt cards and works
 * on a reward and its state alone.
 */
using static Card;
using static HazardMultiLock;
using static HazardMultiLock.MultiLockReward;

namespace Tests.Game;

/// <summary>Totem, crystal, dino egg and voodoo card, on a table that is played.</summary>
public sealed class StepHazardTests : IDisposable
{
    /// <summary>
    /// Chosen so that each expected payment is a whole number: 15 percent is 450 for the totem, a
    /// quarter is 750 for the crystal and a twentieth is 150 for the butterfly.
    /// </summary>
    private const long Bet = 3000;

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no case sees the table of
    /// another, and Dispose ends it after the case.
    /// </summary>
    private readonly DealtTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void AnOpenTotemPaysWhenTheGameIsWon()
    {
        var level = HazardLayout.Level(CardType.HazardMultiLock, CardType.HazardMultiLock);
        level.multiLockData = [new MultiLockSetting(5, MultiLockRewardType.PercentageOfEntryCost)];
        Deal(level);
        var totem = HazardLayout.Find(CardType.HazardMultiLock)!;
        var locks = totem.hazardMultiLock!.multiLockList!;
        Assert.Equal((3, 3), (locks.Length, locks.Select(static one => one.suit).Distinct().Count()));
        // With its locks still closed the totem must refuse to be cleared.
        Assert.False(table.Game.CheckCardClearable(totem, true, true, false));

        // Each Hit also asserts that the move was accepted, so a refused move fails the test at
        // once instead of repeating this loop forever.
        while (!totem.hazardMultiLock.IsMultiLockUnlocked())
            Hit(totem);
        // Opening the last lock does not take the totem off the playfield. It stays there until
        // the game is won, and its bonus is checked only then.
        Assert.Contains(totem, table.Game.PlayfieldCards().GetAllCards().ToArray());
        // The cards are copied to an array first, because removing a card changes the collection
        // that is being walked. Both totems are left lying, so the win must not depend on clearing
        // them.
        foreach (var card in table.Game.PlayfieldCards().GetAllCards().ToArray().Where(static card => card.cardType != CardType.HazardMultiLock))
            table.Game.RemoveCardFromMyPlayField(card);
        table.Game.CheckGameOver(false, false);
        // Two waits are needed: before the ending has begun, the second condition would already
        // hold and the bonus would be read too early.
        table.StepUntil(() => table.Game.IsGameEnding);
        table.StepUntil(() => !table.Game.IsGameEnding, 2000);

        // 3000 * 15 / 100 gives 450, for the one totem that was opened. The second totem was never
        // hit and adds nothing.
        Assert.Equal(Bet * 15 / 100, table.Game.totemBonus);
    }

    /// <summary>What the chances leave open is drawn again.</summary>
    [Theory]
    [InlineData(MultiLockRewardType.RandomReward, 0, 100, MultiLockRewardType.WildCard, true)]
    [InlineData(MultiLockRewardType.RandomReward, 100, 0, MultiLockRewardType.PercentageOfEntryCost, true)]
    [InlineData(MultiLockRewardType.RandomReward, -1, 0, MultiLockRewardType.PercentageOfEntryCost, false)]
    [InlineData(MultiLockRewardType.WildCard, 100, 0, MultiLockRewardType.WildCard, true)]
    public void ARandomRewardIsSettledOnce(MultiLockRewardType type, float coins, float wild, MultiLockRewardType expected, bool isSettled)
    {
        // The state carries the settled type from one call to the next, so both calls must get the
        // same object.
        var state = new MultiLockReward.State();
        var reward = new MultiLockReward(type) { randomRewardTypeChance = [coins, wild] };
        Assert.Equal((expected, isSettled), (reward.GetLevelRewardType(state), state.levelRewardTypeSet));
        // With the chances swapped, a second draw would give the other type. A settled reward must
        // still answer as before, while the row with -1 and 0 stays unsettled and is not asked
        // again.
        reward.randomRewardTypeChance = [wild, coins];
        if (isSettled)
            Assert.Equal(expected, reward.GetLevelRewardType(state));
    }

    [Fact]
    public void ACrystalLeavesAndPaysWhenItHasAllSuits()
    {
        Deal(HazardLayout.Level(CardType.HazardCrystal));
        var crystal = HazardLayout.Find(CardType.HazardCrystal)!;
        // Each pass opens one suit, so the count of locked suits must be 4, 3, 2 and 1 at the
        // start of the passes.
        for (var left = 4; left > 0; left--)
        {
            Assert.Equal(left, crystal.hazardCrystal!.CountSuitsLocked());
            HazardLayout.PutOnWaste(crystal);
            // Read after the waste card is placed and before the move, so that the difference
            // holds only what the move earns.
            var before = table.Game.streakBonus;
            Assert.True(table.Game.CheckCardClearable(crystal, true, false, false));
            // The bonus is measured on the last pass alone, where the fourth suit must bring 3000
            // / 4 = 750.
            Assert.Equal(left == 1 ? Bet / 4 : 0, left == 1 ? Settled(before) : 0);
            table.StepFor(2);
        }
        Assert.Null(HazardLayout.Find(CardType.HazardCrystal));
        table.AssertNoErrors();

        // Steps the table before reading, so that a bonus booked while the table moves is counted
        // too.
        long Settled(long before)
        {
            table.StepFor(2);
            return table.Game.streakBonus - before;
        }
    }

    [Fact]
    public void TwoSuitsHatchAnEggAndItsPterodactylTakesACard()
    {
        Deal(HazardLayout.Level(CardType.HazardDinoEgg));
        var egg = HazardLayout.Find(CardType.HazardDinoEgg)!;
        var first = egg.hazardDinoEgg!.GetSuitNeeded();
        Hit(egg);
        Assert.Equal(HazardDinoEgg.DinoEggState.Cracked, egg.hazardDinoEgg.GetDinoEggState());
        // The second hit needs another suit than the first, which is why Hit has to prepare the
        // waste pile anew each time.
        Assert.NotEqual(first, egg.hazardDinoEgg.GetSuitNeeded());
        var cards = table.Game.PlayfieldCards().NumberOfCardsLeft();
        Hit(egg);
        // Hit returns once input is open, yet the flight must still be going on. The steps below
        // let it end.
        Assert.True(table.Game.IsThereAnActiveDinoSequence());
        table.StepFor(6);
        // The count was taken before the second hit, so two cards are missing: the egg itself and
        // the one that the pterodactyl took.
        Assert.Equal(cards - 2, table.Game.PlayfieldCards().NumberOfCardsLeft());
        Assert.True(!table.Game.IsThereAnActiveDinoSequence() && table.Game.ShouldCheckInput());
        table.AssertNoErrors();
    }

    [Fact]
    public void APterodactylGoesHomeWithTheGame()
    {
        Deal(HazardLayout.Level(CardType.HazardDinoEgg));
        var egg = HazardLayout.Find(CardType.HazardDinoEgg)!;
        Hit(egg);
        Hit(egg);
        var pterodactyl = egg.hazardDinoEgg!.babyPterodactylGO!;
        // Counted while the pterodactyl is out. The same number at the end shows that a forfeited
        // game stops it from taking a card.
        var cards = table.Game.PlayfieldCards().NumberOfCardsLeft();
        Assert.True(pterodactyl.ActiveInHierarchy);
        table.Game.ForfeitGame();
        table.StepFor(6);
        Assert.Equal((false, egg.hazardDinoEgg.babyPterodactylParentGO!.Transform), (pterodactyl.ActiveSelf, pterodactyl.Transform.Parent));
        Assert.Equal((false, cards), (table.Game.IsThereAnActiveDinoSequence(), table.Game.PlayfieldCards().NumberOfCardsLeft()));
    }

    [Fact]
    public void AVoodooCardFollowsTheStockAndBack()
    {
        Deal(HazardLayout.Level(CardType.HazardVoodoo));
        var card = HazardLayout.Find(CardType.HazardVoodoo)!;
        var voodoo = card.hazardVoodoo!;
        // The assignment yields the value it sets, so the field and the shown arrow cannot differ.
        voodoo.SetVoodooArrow(voodoo.voodooUp = true);
        card.faceValue = FaceValue.Queen;
        // Going up from Queen, the first stock card makes it King and the second wraps round to
        // Ace. The single undo below must then give King, not Queen.
        foreach (var expected in new[] { FaceValue.King, FaceValue.Ace })
        {
            table.Game.FlipNextStockCard(false, true);
            table.StepFor(1);
            Assert.Equal(expected, card.faceValue);
        }
        Services.Of<IUndoAction>().Execute();
        table.StepFor(1);
        Assert.Equal(FaceValue.King, card.faceValue);
        table.AssertNoErrors();
    }

    [Fact]
    public void TheButterflyPaysOnceAndComesBackToItsCard()
    {
        Deal(HazardLayout.Level(CardType.HazardVoodoo));
        var card = HazardLayout.Find(CardType.HazardVoodoo)!;
        var voodoo = card.hazardVoodoo!;
        table.TouchOn(card);
        HazardLayout.PutOnWaste(card);
        Assert.True(table.Game.CheckCardClearable(card, true, false, false));
        // Only when its object hangs under the root of the cards has the butterfly left its card
        // and can be touched.
        table.StepUntil(() => voodoo.hazardVoodooGO!.Transform.Parent == table.Game.cardsRoot);
        table.StepFor(1);
        // Read after the card is cleared, so that what the clearing itself brings is not mistaken
        // for the butterfly's payment.
        var coins = PlayerData.GetPlayerData().GetCoins();
        for (var touches = 0; touches < 3; touches++)
        {
            // The position is read again for each touch, since the butterfly may have moved in the
            // step between. Three touches must bring 150 coins together, not each.
            InputMgr.Inst.onTouchBegin.ExecuteCommand(new TouchRef(Camera.Main!.WorldToScreen(voodoo.hazardVoodooButterflyGO!.Transform.Position)));
            table.Step();
        }
        Assert.Equal(coins + Bet / 20, PlayerData.GetPlayerData().GetCoins());
        table.StepFor(2);
        Assert.True(voodoo.hazardVoodooGO!.Transform.IsChildOf(card.root) && !voodoo.hazardVoodooButterflyGO!.ActiveSelf);
        table.AssertNoErrors();
    }

    private void Deal(PlayfieldData level)
    {
        table.Deal(level, Bet);
        table.StepFor(2);
    }

    /// <summary>
    /// Makes one move on the hazard, with a fitting card laid on the waste pile first. It waits
    /// until the game takes input again and steps once more, so the next call finds a table that
    /// accepts a move.
    /// </summary>
    private void Hit(Card hazard)
    {
        HazardLayout.PutOnWaste(hazard);
        Assert.True(table.Game.CheckCardClearable(hazard, true, false, false));
        table.StepUntil(table.Game.ShouldCheckInput);
        table.Step();
    }
}
