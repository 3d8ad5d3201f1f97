/// <summary>Opens the coin shop.</summary>
[NotBuilt]
public partial class CoinsPurchaseUI
{
    public static CoinsPurchaseUI Inst { get; } = new();

    public void Show(object? sender, string reason)
    {
    }

    public void Show(string reason)
    {
    }

    public void ShowStore(string reason)
    {
    }
}
