/// <summary>Keeps a part of the HUD beside a pile of cards, whatever the shape of the window, and within its edges.</summary>
public class TablePlace : Component
{
    private const float Margin = 14;

    public PileKind pile;

    /// <summary>In units of the table.</summary>
    public Vector2 offset;

    public enum PileKind
    {
        Stock,

        /// <summary>The one on the right, if there are two, or the place for a held card.</summary>
        LastWaste,
        Wild,
        Volcano,

        /// <summary>The card that is turned next, wherever the row has it.</summary>
        StockTop,
    }

    protected override void OnLateStep()
    {
        if (Lorvane.Inst is not { myPlayField: { } field, cardsRoot: { } table } || !table.Exists() || Camera.Main is not { } camera)
            return;
        var place = pile switch
        {
            PileKind.StockTop when Lorvane.Inst.StockCards() is var stock && stock.NextStockCardExists() => stock.NextStockCard()!.root.LocalPosition,
            PileKind.LastWaste => field.holdCardPosition,
            PileKind.Wild => field.wildPilePosition,
            PileKind.Volcano => field.volcanoCardPosition,
            _ => field.stockPilePosition,
        };
        var seen = camera.WorldToViewport(table.TransformPoint(place + new Vector3(offset.x, offset.y, 0)));
        var rectangle = (RectTransform)Transform;
        var window = ((RectTransform)Transform.Parent!).Rect;
        var most = new Vector2(window.width - rectangle.Rect.width, window.height - rectangle.Rect.height) / 2 - new Vector2(Margin, Margin);
        rectangle.AnchoredPosition = new Vector2(
            Math.Clamp((seen.x - 0.5f) * window.width, -most.x, most.x), Math.Clamp((seen.y - 0.5f) * window.height, -most.y, most.y));
    }
}
