/// <summary>What rendering code shares, set in the start-up scene.</summary>
public sealed class Globals : Component
{
    public Mesh? xzPlaneMesh;
    public Mesh? xyPlaneMesh;
    public Mesh? xyFlashPlaneMesh;
    public Mesh? xyHalfPlaneMesh;
    public Material? screenSpaceIconShader;
    public Material? worldSpaceIconShader;

    private static Globals? inst;

    /// <summary>
    /// Null until OnCreated has run and again after the held instance is destroyed.
    /// </summary>
    public static Globals? Inst => inst.OrNull();

    public void InitStuffPart1()
    {
    }

    public void InitStuffPart2()
    {
        if (GlobalEmitters.Inst is { } emitters)
            emitters.Initialize();
    }

    protected override void OnCreated()
    {
        // The first instance stays; a later one leaves it in place, and the check in OnDestroyed
        // keeps that later one from clearing it.
        if (!inst.Exists())
            inst = this;
    }

    /// <summary>
    /// Emitters are initialized at the first step, not on creation; without a GlobalEmitters
    /// instance nothing happens.
    /// </summary>
    protected override void OnFirstStep() => InitStuffPart2();

    protected override void OnDestroyed()
    {
        if (inst == this)
            inst = null;
    }
}
