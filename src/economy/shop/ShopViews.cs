[GameService]
[NotBuilt]
public partial class ShopInGameController
{
    public bool IsShowing() => false;
}

public enum InGameShopTypes
{
    WILD = 0,
    VOLCANO = 1,
}

[NotBuilt]
public partial class ShopInGameView : Component
{
    public static void LoadAndCall(Action<ShopInGameView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public bool InitializeAndShowViewOfType(InGameShopTypes type) => false;
}
