public interface IShopBehaviorController
{
    void OnSuccessfulPurchase();

    void OnScrolledToSection(string sectionId);

    void OnCollectedDailyGift();

    void OnOpenedShopView();

    void OnClosedShopView();

    bool IsShopViewOpen();

    bool HasViewedShop(bool inGameOk);

    int CurrentSessionSuccessfulPurchaseCount();

    bool CurrentSessionViewedJust4You();

    bool CurrentSessionViewedBundleUp();

    bool CurrentSessionViewedSpecialOffers();

    bool CurrentSessionViewedWilds();

    bool CurrentSessionViewedCoins();

    bool CurrentSessionViewedVolcanos();

    bool CurrentSessionCollectedDailyGift();
}

/// <summary>What the player has looked at in the shop since the program started.</summary>
public sealed class ShopBehaviorController(ILorvaneApp _app) : IShopBehaviorController
{
    public const string SECTION_ID_JUST4YOU = "DIPS";
    public const string SECTION_ID_BUNDLEUP = "sec_bundle1_default";
    public const string SECTION_ID_SPECIALOFFERS = "sec_bundle2_default";
    public const string SECTION_ID_COINS = "sec_coins_default";
    public const string SECTION_ID_WILDS = "sec_wilds_default";
    public const string SECTION_ID_VOLCANO = "sec_volcanos_default";

    private readonly HashSet<string> _currentSessionViewedSections = [];
    private bool _shopViewOpen;
    private bool _hasViewedShop;
    private bool _openedShopInGame;
    private int _currentSessionSuccessfulPurchaseCount;
    private bool _currentSessionCollectedDailyGift;

    public void OnSuccessfulPurchase() => _currentSessionSuccessfulPurchaseCount++;

    public void OnScrolledToSection(string sectionId) => _currentSessionViewedSections.Add(sectionId);

    public void OnCollectedDailyGift() => _currentSessionCollectedDailyGift = true;

    public void OnOpenedShopView()
    {
        _shopViewOpen = _hasViewedShop = true;
        _openedShopInGame = _app.IsStartingGame || _app.IsInGame;
    }

    public void OnClosedShopView() => _shopViewOpen = false;

    public bool IsShopViewOpen() => _shopViewOpen;

    public bool HasViewedShop(bool inGameOk) => inGameOk ? _hasViewedShop || _openedShopInGame : _hasViewedShop && !_openedShopInGame;

    public int CurrentSessionSuccessfulPurchaseCount() => _currentSessionSuccessfulPurchaseCount;

    public bool HasViewedSection(string sectionId) => _currentSessionViewedSections.Contains(sectionId);

    public bool CurrentSessionViewedJust4You() => HasViewedSection(SECTION_ID_JUST4YOU);

    public bool CurrentSessionViewedBundleUp() => HasViewedSection(SECTION_ID_BUNDLEUP);

    public bool CurrentSessionViewedSpecialOffers() => HasViewedSection(SECTION_ID_SPECIALOFFERS);

    public bool CurrentSessionViewedWilds() => HasViewedSection(SECTION_ID_WILDS);

    public bool CurrentSessionViewedCoins() => HasViewedSection(SECTION_ID_COINS);

    public bool CurrentSessionViewedVolcanos() => HasViewedSection(SECTION_ID_VOLCANO);

    public bool CurrentSessionCollectedDailyGift() => _currentSessionCollectedDailyGift;
}
