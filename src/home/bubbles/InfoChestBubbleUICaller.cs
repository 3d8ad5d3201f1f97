/// <summary>A chest that tells what it may hold.</summary>
public class InfoChestBubbleUICaller : InfoBubbleUICaller
{
    [NotStored]
    public GiftBoxCfg? giftbox;

    public void SetGiftBoxAndShowBubble(string giftBoxId)
    {
        giftbox = GiftBoxDBCfg.Inst?.GetGiftBoxById(giftBoxId);
        ShowBubbleInfo();
    }

    public override void ShowBubbleInfo()
    {
        if (giftbox == null)
            Log.Info("No Club Perk List Item available");
        else
            base.ShowBubbleInfo();
    }

    protected override void Display(InfoBubbleUIController bubbles, RectTransform? reference, string layer, Action? onComplete) =>
        bubbles.DisplayInfoChestBubble(Transform, giftbox, anchorOffset, anchor, reference, layer);
}
