/// <summary>The extra stock cards bought in this game.</summary>
public class BuyMoreCardsData
{
    public int buyCount;
    public int redCount;
    public int blackCount;
    public int goldenCount;
    public int blossomCount;
    public int volcanoCount;
    public int mokuIndex;
    public int wildCardIndex;

    /// <summary>Begins the next purchase; what counts over the game stays.</summary>
    public void Reset() => redCount = blackCount = goldenCount = blossomCount = volcanoCount = 0;
}
