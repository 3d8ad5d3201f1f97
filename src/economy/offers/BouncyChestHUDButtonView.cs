[NotBuilt]
public partial class BouncyChestHUDButtonView : Component
{
    public bool _hudButtonIsAllowedToBeShown;

    public static BouncyChestHUDButtonView? Inst { get; protected set; }

    public void Hide()
    {
    }
}
