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
