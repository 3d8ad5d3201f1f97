/// <summary>Extra stock cards for coins or an item.</summary>
public interface IMoreCardsFeature
{
    /// <summary>
    /// MoreCardsFeature does not ask IMoreCardsUseCheck here, so a caller has to do so first.
    /// </summary>
    void Use(Dispatcher? sender);

    int GetTotalUses();

    bool DidUseThisGame();

    bool HelperCardsFeatureEnabled();

    /// <summary>
    /// Call it before Use: the set drawn here is the one that Use deals and that the check below
    /// looks into.
    /// </summary>
    void PreDetermineNextSetOfCards();

    bool NextSetOfCardsCointainsAHelperCard();
}

public interface IMoreCardsCost
{
    void PayCost();

    MoreCardsPrice GetCoinCost();
}

public class MoreCardsPrice
{
    public long basePrice;
    public long perkPrice;
    public decimal perkDiscountPercent;
    public string perkBenefitId = "";
    public string displayBasePrice = "";
    public string displayPerkPrice = "";

    /// <summary>
    /// The lower price wins, so a perk cannot make the cards dearer: base 12,000 and perk 9,000
    /// charge 9,000.
    /// </summary>
    public long PriceToCharge() => Math.Min(basePrice, perkPrice);
}

public interface IMoreCardsUseCheck
{
    bool CanUse();
}

public interface IMoreCardsService
{
    bool HelperCardsFeatureEnabled();

    /// <summary>
    /// The usage count includes the coming purchase, so the first one of a game is passed as 1.
    /// </summary>
    MoreCardTypes[] HelperCards(int moreCardsUsageCount, int playFieldCardCount);

    bool CardsCointainsAHelperCard(MoreCardTypes[] cards);
}

public interface IMoreCardsAnalytics
{
    void SendCardsLeftEvent(int fiveMoreCardsClicked, int pfCardsCount);

    void SendLevelEvent(int totalMoreCardsUseCount);

    void SendHelperCardDealt(int position, MoreCardTypes cardType, int totalMoreCardsUseCount);

    void SendHelperCardFlippedFromStock(int position, MoreCardTypes cardType, int totalMoreCardsUseCount);

    void SendHelperCardUsed(int position, MoreCardTypes cardType, int totalMoreCardsUseCount);
}
