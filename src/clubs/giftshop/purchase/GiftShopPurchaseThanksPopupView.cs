/// <summary>The gifts go off to the members: what was bought, and the faces of those who get it.</summary>
[CanUnloadPrefabInstance]
public class GiftShopPurchaseThanksPopupView : UIBaseModalDialogController
{
    public Image? _boxImage;
    public Sprite[] _boxsSimpleSprites = [];

    /// <summary>In a sale that doubles the gift.</summary>
    public GameObject? _giftDoubler;
    public GameObject? _tributeDoble;
    public GameObject? _clubPointBooster;
    public Label? _titleText;
    public Label? _bodyText;
    public Label? _bottomBodyText;
    public MemberFaces? members;

    public static void LoadAndCall(Action<GiftShopPurchaseThanksPopupView> action) => Sole<GiftShopPurchaseThanksPopupView>.Use(popup =>
    {
        if (!popup.Exists())
            return;
        action(popup);
        popup.Show();
    });

    public void UpdatePopup(string title, string body, string itemBought, GiftShopSaleType saleType, int boxType)
    {
        (_titleText!.Text, _bodyText!.Text, _bottomBodyText!.Text) = (title, body, itemBought);
        _boxImage!.Sprite = _boxsSimpleSprites[boxType is 1 or 2 ? boxType : 0];
        _giftDoubler!.SetActive(saleType == GiftShopSaleType.CDG);
        _clubPointBooster!.SetActive(saleType == GiftShopSaleType.CPB);
        _tributeDoble!.SetActive(saleType == GiftShopSaleType.TD);
        members!.ShowMates();
    }

    /// <summary>Wired to both buttons.</summary>
    public void OnClose() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<GiftShopPurchaseThanksPopupView>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<GiftShopPurchaseThanksPopupView>.Leave(this);
    }
}
