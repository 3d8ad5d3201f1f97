[NotBuilt]
public partial class PregameEventIconCfgDb : DataAsset
{
    public static PregameEventIconCfgDb Inst => LorvaneGlobals.Inst?.eventIconCfgDb ?? new();

    public Sprite? GetSprite(EventHubCardType cardType) => null;
}

[NotBuilt]
public partial class PregameEventIconGroupController : Component
{
    public void Show()
    {
    }

    public void Hide()
    {
    }
}
