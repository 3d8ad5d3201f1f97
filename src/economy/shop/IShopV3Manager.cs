[GameService]
public interface IShopV3Manager
{
    void ShowMainShop(string source, string startSectionId = "", IShopMainStore? shopMainStore = null);

    /// <summary>The shop's counters follow what was given elsewhere.</summary>
    void TryUpdateHudItemTotals();
}
