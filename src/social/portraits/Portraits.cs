[GameService]
public interface IPortraitCollectionData;

[NotBuilt]
public partial class PortraitCollectionData : IPortraitCollectionData
{
    public Material? goldenMaterial;

    public static PortraitCollectionData Inst { get; } = new();

    public void GetSpriteById(string? picId, Action<Sprite?>? handler, string? fbId = null, object? owner = null)
    {
        handler?.Invoke(null);
    }

    public bool ShouldShowNotificationBadge() => false;
}

[NotBuilt]
public partial class PortraitCollectionTracker
{
    public static event Action<string>? OnSetPortrait;
}

[NotBuilt]
public partial class PortraitCollectionUIController : Component
{
    public static PortraitCollectionUIController? Inst { get; protected set; }
}

[NotBuilt]
public partial class UserPortraitUIController : Component
{
    public void PlayAnimation(string state)
    {
    }

    public void SetSprite(Sprite? sprite, string? picId, bool withAnim = false, bool isRaycast = true, bool addStroke = false,
        bool enableCrown = false, bool enableSeaStar = false)
    {
    }

    public static void SetSpriteWithGO(GameObject? holder, Sprite? sprite, string? picId, bool withAnim = false, bool isRaycast = true,
        bool addStroke = false, bool enableCrown = false, bool enableSeaStar = false)
    {
    }
}
