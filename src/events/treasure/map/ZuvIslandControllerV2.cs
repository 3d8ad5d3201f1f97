/// <summary>The newer figure: he stays himself while treasures pay twice, and his chest shows it.</summary>
public class ZuvIslandControllerV2 : ZuvIslandController
{
    public Animator? TreasureAnimator;

    /// <summary>
    /// Hides the base class's Inst, so which one a caller gets depends on the type it names; it can
    /// be null.
    /// </summary>
    public static new ZuvIslandControllerV2? Inst => Sole<ZuvIslandControllerV2>.Inst;

    protected override void OnCreated() => Sole<ZuvIslandControllerV2>.Claim(this);

    /// <summary>
    /// Pairs with the claim in OnCreated; neither override calls its base.
    /// </summary>
    protected override void OnDestroyed() => Sole<ZuvIslandControllerV2>.Leave(this);

    protected override void UpdateVisualsForLuckyZuv()
    {
        TurnOnStandardZuvVisuals();
        AnimatorHelper.PlayAnimation(TreasureAnimator, "lucky_zuv_idle");
    }

    protected override void UpdateVisualsForStandardZuv()
    {
        // The base sets the figure first, then the chest gets its own idle.
        base.UpdateVisualsForStandardZuv();
        AnimatorHelper.PlayAnimation(TreasureAnimator, "zuvsTreasure_v2_idle");
    }
}
