[Serializable]
public class GiftShopIcon
{
    public string id = "";
    public Sprite? sprite;

    [OptionalReference]
    public Material? iconMat;
}

/// <summary>The pictures of what gems buy.</summary>
public class GiftShopIconData : Component
{
    public GiftShopIcon[] icons = [];

    public static GiftShopIconData? Inst => Sole<GiftShopIconData>.Inst;

    public GiftShopIcon? GetGiftShopIconDataById(string id) => Array.Find(icons, icon => icon.id == id);

    protected override void OnCreated() => Sole<GiftShopIconData>.Claim(this);

    protected override void OnDestroyed() => Sole<GiftShopIconData>.Leave(this);
}
