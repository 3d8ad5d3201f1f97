public partial class Lorvane
{
    /// <summary>A card has gone back to the stock.</summary>
    public void TellOfUndoneStockCard() => onUndoFlipStockCard?.Invoke();
}
