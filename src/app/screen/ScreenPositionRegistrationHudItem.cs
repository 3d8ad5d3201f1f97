/// <summary>Tells others where this part of the interface stands, under a name of its own.</summary>
public abstract class ScreenPositionRegistrationBaseItem : Component
{
    public string ObjectNameToRegister = "";

    protected void Register(HUDRegistryItemType type) =>
        HUDPositionRegistry.Inst.Register(ObjectNameToRegister, (RectTransform)Transform, type);
}

/// <summary>The window may change its shape at any time, and the part its place with it.</summary>
public sealed class ScreenPositionRegistrationHudItem : ScreenPositionRegistrationBaseItem
{
    private Vector3 registered;
    private bool isRegistered;

    protected override void OnFirstStep() => Register();

    protected override void OnLateStep()
    {
        if (!isRegistered || Transform.Position != registered)
            Register();
    }

    private void Register()
    {
        (registered, isRegistered) = (Transform.Position, true);
        Register(HUDRegistryItemType.HUD);
    }
}
