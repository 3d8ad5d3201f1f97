/// <summary>Shows its object only where it belongs. The game counts as the Android one everywhere.</summary>
public sealed class SetActiveByPlatform : Component
{
    public bool amazon;
    public bool android;
    public bool ios;
    public bool windows;

    /// <summary>Whoever switches the object later is overruled.</summary>
    public bool permanent;

    protected override void OnFirstStep() => Apply();

    protected override void OnEnabled() => ApplyAgain();

    protected override void OnDisabled() => ApplyAgain();

    private void ApplyAgain()
    {
        if (permanent)
            Apply();
    }

    private void Apply()
    {
        if (GameObject.ActiveSelf != android)
            GameObject.SetActive(android);
    }
}
