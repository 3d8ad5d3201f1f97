[NotBuilt]
public partial class CrossPromoMgr
{
    public static CrossPromoMgr Inst { get; } = new();

    /// <summary>
    /// Does nothing, so calling it has no effect.
    /// </summary>
    public void CheckInstallations()
    {
    }
}
