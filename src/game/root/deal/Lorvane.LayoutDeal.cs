using static Card;

public partial class Lorvane
{
    /// <summary>Gives each slot of a layout its card.</summary>
    private sealed class LayoutDeal(Lorvane game, PlayfieldData level, bool isCompleted, bool isTutorialLevel)
    {
        private const float Percent = 0.01f;

        private readonly CachedCards pool = game.myDeckOfCards!;
        private readonly bool isTotemTutorial = level.playfieldTutorialState == LorvaneFtueType.Tutorial3Totem && !isCompleted;
        private readonly int candidates = Math.Max(level.cardData.Count(static slot => slot.cardType == CardType.Normal && IsBonusCandidate(slot)), 1);
        private int hazardsUsed;
        private int bonusCardsOwed;

        public int DeckCardsUsed { get; private set; }

        /// <summary>Whether moku cards of the layout are dealt as such; otherwise plain cards take their places.</summary>
        public bool HasPositiveMechanic { get; } = Locator.Inst.GetService<PositiveMechanicCfg>() is { } config
            && config.GetPositiveMechanicChance0to1(level, isCompleted) is > 0 and var chance && Chance.Value < chance;

        public void Deal()
        {
            game.bonusCardsByBenefit = new FastList<Card>(64);
            bonusCardsOwed = Services.Of<IBenefitManager>().TryGetTotalBenefit(BenefitType.BONUS_CARD_PLAYFIELD, out var bonus, true) ? bonus.countVal : 0;
            for (var i = 0; i < level.cardData.Length; i++)
                Deal(ref level.cardData[i]);
        }

        private void Deal(ref PlayfieldData.CardData slot)
        {
            var type = slot.cardType;
            if (type == CardType.HazardFlyingCard && DisableFlyingCard)
                type = CardType.Normal;
            var card = TakeCard(type, slot);
            var isUncovered = slot.coveredByCards.Count == 0;
            if (isUncovered)
                game.myCardsToFlip.Add(card);
            game.AddCardToMyPlayField(card, isUncovered);
            if (type.HasHazardCard() || IsLaidOnCard(type))
                MakeHazard(card, type, slot);

            game.PlaceOnTable(card);
            card.root.LocalPosition = slot.cardPos;
            card.root.LocalRotation = slot.cardRot;
            if (isTutorialLevel && slot.cardFaceValue != FaceValue.Joker && slot.cardSuit != Suit.None)
            {
                (card.faceValue, card.suit) = (slot.cardFaceValue, slot.cardSuit);
                card.Init();
                game.alreadyInitializedDeck = false;
            }
            SortBy(card, OwnPivot(card));
        }

        private Card TakeCard(CardType type, PlayfieldData.CardData slot)
        {
            if (type.HasHazardCard())
                return pool.hazardCards[hazardsUsed++]!;
            if (HasPositiveMechanic && type.IsMokuCard())
            {
                var moku = game.AddNextMokuInDeckToTopOfMyMokuCards(true, type);
                moku.SetMokuCardBack(Happens(level.positiveMysteryChance), Happens(level.positiveHiddenChance));
                return moku;
            }
            if (type == CardType.SplitCard)
            {
                if (game.numUsedFromDeck_splitCards < game.mySplitCards.Count)
                    return game.mySplitCards[game.numUsedFromDeck_splitCards++];
                HOKU.Error("DoDeal playfield cannot deal a split card because the deck is out", HOKU.Topic.SOLITAIRE_GAME,
                    game.numUsedFromDeck_splitCards.ToString());
            }
            var card = pool.cards[DeckCardsUsed++]!;
            if (type == CardType.NormalBonus)
                card.SetBonusCard(true);
            else if (type == CardType.Normal)
                card.SetBonusCard(IsBonusCandidate(slot) && TryMakeBonus(card));
            return card;
        }

        private static bool Happens(float percent) => percent > 0 && Chance.Value < percent * Percent;

        /// <summary>The lowest cards of a stack.</summary>
        private static bool IsBonusCandidate(PlayfieldData.CardData slot) => slot.coversCards.Count == 0 && slot.coveredByCards.Count > 0;

        /// <summary>First those that a benefit owes; on average one more card of the layout, with the level's chance.</summary>
        private bool TryMakeBonus(Card card)
        {
            if (game.bonusCardsByBenefit.Count >= bonusCardsOwed)
                return Chance.Value < 1f / candidates * (level.bonusCardChance * Percent);
            game.bonusCardsByBenefit.Add(card);
            return true;
        }

        private void MakeHazard(Card card, CardType type, PlayfieldData.CardData slot)
        {
            if (type == CardType.HazardCrystal)
                card.hazardCrystal?.crystalHazardSetting = slot.GetCrystalHazardSetting(level);
            else if (type == CardType.HazardMultiLock)
                card.hazardMultiLock?.multiLockSetting = slot.GetMultiLockSetting(level);
            card.SetHazardCard(true, type, isTotemTutorial);
            game.playfieldHazardCardsDealt[card.GameObject.Name] = type;
        }

        private static bool IsLaidOnCard(CardType type) =>
            type is CardType.HazardTrap or CardType.HazardDynamite or CardType.HazardBigWave or CardType.HazardIce;
    }
}
