[GameService]
public interface IShopV3Manager
{
    void ShowMainShop(string source, string startSectionId = "", IShopMainStore? shopMainStore = null);
}
