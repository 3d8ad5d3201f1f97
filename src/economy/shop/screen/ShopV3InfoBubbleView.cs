/// <summary>
/// Opens an explaining bubble beside a button of the shop. The view holds the text keys and the
/// offset and hands them to its controller, which translates both texts and asks the bubble UI to
/// draw them at the view's transform. The view builds that controller in RegisterController, and
/// until then a click does nothing.
/// </summary>
public interface IShopV3InfoBubbleView : IMonobehaviorView
{
    Transform Transform { get; }
}

public interface IShopV3InfoBubbleController
{
    void ShowInfoBubble(string titleKey, string descKey, Vector3 offset);
}

/// <summary>A button that explains something in a bubble.</summary>
public class ShopV3InfoBubbleView : MonobehaviorView, IShopV3InfoBubbleView
{
    public string title = "";
    public string desc = "";

    [OptionalReference]
    public Transform? viewTransform;
    public Vector3 transformOffset = new(-5, 80, 0);

    private IShopV3InfoBubbleController? controller;

    /// <summary>
    /// The bubble is placed at viewTransform if one is assigned, otherwise at the button itself.
    /// </summary>
    Transform IShopV3InfoBubbleView.Transform => viewTransform.OrNull() ?? Transform;

    public void ShowInfoBubble() => controller?.ShowInfoBubble(title, desc, transformOffset);

    protected override void RegisterController()
    {
        // The bubble UI is looked up once, here. If Inst is null at this moment, the controller
        // keeps the null and its clicks show nothing.
        var registered = new ShopV3InfoBubbleController(InfoBubbleUIController.Inst, Locator.Inst.GetRequiredService<ITextWrapper>());
        registered.RegisterView(this);
        controller = registered;
    }
}

public sealed class ShopV3InfoBubbleController(IInfoBubbleUIController? infoBubble, ITextWrapper textWrapper)
    : MonobehaviorViewController<IShopV3InfoBubbleView>, IShopV3InfoBubbleController
{
    public void ShowInfoBubble(string titleKey, string descKey, Vector3 offset) => infoBubble?.DisplayShopV3InfoBubble(_view!.Transform,
        textWrapper.TranslateIfContains(titleKey, []), textWrapper.TranslateIfContains(descKey, []), offset);

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }
}
