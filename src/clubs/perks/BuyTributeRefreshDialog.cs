[NotBuilt]
public static partial class BuyTributeRefreshDialog
{
    /// <summary>
    /// Nothing is sold here, so the callback hears false at once.
    /// </summary>
    public static void ShowBuyTributeRefreshButtonClick(Action<bool>? boughtCallback) => boughtCallback?.Invoke(false);
}
