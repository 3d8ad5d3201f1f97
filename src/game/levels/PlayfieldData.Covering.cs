public partial class PlayfieldData
{
    /// <summary>
    /// Finds which slots lie on which. A later slot lies above an earlier one. One that nothing lies on covers all that it touches;
    /// any other covers only what nothing that it covers already touches, so that a stack opens card by card.
    /// </summary>
    public void CalculateCoveringCards()
    {
        for (var i = 0; i < cardData.Length; i++)
            cardData[i].StartCovering();
        for (var upper = cardData.Length - 1; upper > 0; upper--)
            for (var lower = upper - 1; lower >= 0; lower--)
                if (Touch(upper, lower) && (cardData[upper].coveredByCards.Count == 0 || !AnyCoveredTouches(upper, lower)))
                {
                    cardData[upper].coversCards.Add(lower);
                    cardData[lower].coveredByCards.Add(upper);
                }
    }

    private bool AnyCoveredTouches(int upper, int lower)
    {
        foreach (var covered in cardData[upper].coversCards)
            if (Touch(covered, lower))
                return true;
        return false;
    }

    private bool Touch(int one, int other) => cardData[one].obb.overlaps(cardData[other].obb);

    /// <summary>What a slot knows once its level's covering has been worked out.</summary>
    public sealed class CardDataRuntimeCache
    {
        public OBB2D? obb;
        public readonly List<int> coversCards = [];
        public readonly List<int> coveredByCards = [];
    }

    public partial struct CardData
    {
        /// <summary>A little less than a card, so that cards may lie edge to edge.</summary>
        public const float cardWidth = 0.5f;
        public const float cardHeight = 0.79999995f;
        public const float collisionFudge = 0.1f;

        private CardDataRuntimeCache RuntimeCache => runtimeCache ??= new CardDataRuntimeCache();

        public OBB2D obb
        {
            get
            {
                if (RuntimeCache.obb == null)
                    InitObb();
                return RuntimeCache.obb!;
            }
        }

        /// <summary>The slots that this one lies on, the uppermost first.</summary>
        public List<int> coversCards => RuntimeCache.coversCards;

        /// <summary>The slots that lie on this one, the uppermost first.</summary>
        public List<int> coveredByCards => RuntimeCache.coveredByCards;

        public void InitObb() => RuntimeCache.obb =
            new OBB2D(new Vector2(cardPos.x, cardPos.y), cardWidth, cardHeight, 2 * halfAngle, applyPerspectiveHack: true, cardPos.z);

        internal void StartCovering()
        {
            coversCards.Clear();
            coveredByCards.Clear();
            InitObb();
        }
    }
}
