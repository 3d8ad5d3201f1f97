/// <summary>A bundle seen from near, with all that is in it.</summary>
[CanUnloadPrefabInstance]
public class GiftShopBundleViewUIController : UIBaseModalDialogController
{
    public GiftShopListItemController? row;

    public static void LoadAndCall(Action<GiftShopBundleViewUIController?> action) => Sole<GiftShopBundleViewUIController>.Use(action, true);

    /// <summary>Wired to the price.</summary>
    public void OnClickBuy()
    {
        Hide();
        row!.Purchase();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<GiftShopBundleViewUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<GiftShopBundleViewUIController>.Leave(this);
    }
}
