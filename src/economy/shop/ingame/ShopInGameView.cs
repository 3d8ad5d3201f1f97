/// <summary>The small shop above a running game: packs of the card that ran out, a bundle, and the way to the whole shop.</summary>
[CanUnloadPrefabInstance]
public class ShopInGameView : UIBaseController
{
    public const string BackContext = "inGameShop";

    public Label? TitleText;
    public Label? SubtitleText;
    public Transform? contentParent;
    public GameObject? packageRowPrefab;
    public GameObject? bundlePrefab;

    private ShopInGameController? controller;
    private InGameShopTypes currentInGameStoreType;
    private Action? shopOpenEvent;
    private Action? shopCloseEvent;
    private bool isFilled;

    public static ShopInGameView? Inst => Sole<ShopInGameView>.Inst;

    public string GetCurrentInGameShopTypeKey => currentInGameStoreType.ToString();

    protected override string BackButtonContext => BackContext;

    public static void LoadAndCall(Action<ShopInGameView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ShopInGameView>.Use(action, callOnFailure, activityIndicator);

    public void RegisterViewEventsForAnalytics(Action openShopCallback, Action closeShopCallback)
    {
        shopOpenEvent += openShopCallback;
        shopCloseEvent += closeShopCallback;
    }

    public bool InitializeAndShowViewOfType(InGameShopTypes type)
    {
        // A second tap finds the packs laid out already.
        if (isFilled)
            return true;
        currentInGameStoreType = type;
        if (controller?.GetCurrentInGameShopConfigForType(type) is not { } config)
            return Fail("no shop found for type {info1}", type.ToString());
        if (controller.GetAllPacksForCurrentInGameStore(config) is not { Count: > 0 } rows)
            return Fail("no packages found for ingame store id {info1}", config.id);
        if (controller.GetBundleForCurrentInGameStore(config) is not { } bundle)
            return Fail("no bundle found for ingame store {info1}", config.id);
        isFilled = true;
        Show();
        foreach (var row in rows)
            if (Add<ShopInGamePackageInstance>(packageRowPrefab, "InitializePackagesOfType") is { } shown)
                shown.Initialize(row, GetCurrentInGameShopTypeKey, controller);
        Add<ShopInGameBundleInstance>(bundlePrefab, "InitializeBundle")?.Initialize(bundle);
        TitleText?.Text = controller.GetLocalizedTileTextForType(GetCurrentInGameShopTypeKey);
        SubtitleText?.Text = controller.GetLocalizedSubTileTextForType(GetCurrentInGameShopTypeKey);
        shopOpenEvent?.Invoke();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ShopInGameView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        controller = Locator.Inst.GetRequiredService<ShopInGameController>();
        controller.RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Sole<ShopInGameView>.Leave(this))
            controller?.UnregisterView();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        shopCloseEvent?.Invoke();
        (shopOpenEvent, shopCloseEvent) = (null, null);
    }

    private static bool Fail(string why, string what)
    {
        HOKU.Error("ShopInGameView =>  InitializeAndShowViewOfType() => " + why, HOKU.Topic.SHOP_V3, what);
        return false;
    }

    private T? Add<T>(GameObject? prefab, string caller) where T : Component
    {
        if (!prefab.Exists() || !contentParent.Exists())
            return null;
        if (Instantiate(prefab, contentParent).GetComponent<T>() is { } added)
            return added;
        HOKU.Error($"ShopInGameView =>  {caller}() => no {typeof(T).Name} component attached", HOKU.Topic.SHOP_V3);
        return null;
    }
}
