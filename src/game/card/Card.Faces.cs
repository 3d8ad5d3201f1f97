/// <summary>The looks of a card's two sides.</summary>
[NotBuilt("faces")]
public partial class Card
{
    public void SetCardFrontFromCardType(CardGlobals.ExCardType displayCardType, bool isInactive)
    {
    }

    public void SetCardBackFromCardType(CardGlobals.ExCardType displayCardType, bool isInactive)
    {
    }

    public void SetNormalCard()
    {
    }

    public void UpdateCardFrontNormalTexture()
    {
    }

    public void UpdateCardBackNormalTexture()
    {
    }

    public void UpdateCardBackTexture(CardGlobals.ExCardType type)
    {
    }

    public CardGlobals.ExCardType GetNormalCardFrontType() => default!;

    public CardGlobals.ExCardType GetNormalCardBackType() => default!;

    public void SetBonusCard(bool enable)
    {
    }

    public void SetVuruCardBack(bool enable)
    {
    }

    public void SetMokuCardBack(bool mystery, bool hidden)
    {
    }

    public void SetCardBackForPowerStreak(CardType cardType, bool isExtraStockCard)
    {
    }
}
