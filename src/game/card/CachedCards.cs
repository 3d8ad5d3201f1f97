/// <summary>The card objects, made once and dealt again in every game.</summary>
[NotBuilt]
public class CachedCards : Component
{
    public Card[] cards = [];
    public Card[] wildCards = [];
    public Card[] hazardCards = [];
    public Card[] mokuCards = [];
    public Card[] extraCards = [];
    public Card[] volcanoCards = [];
    public Card[] miniMokuCards = [];
    public SplitCard[] splitCards = [];
    public Card[] wildCardsForStock = [];

    public static CachedCards? Inst { get; protected set; }

    public void InitCardArrays()
    {
    }

    public void SetCardBackTexture()
    {
    }

    public void SetCardFrontTexture()
    {
    }
}
