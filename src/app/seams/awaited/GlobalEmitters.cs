/// <summary>
/// Inst is always null, so callers must check it before calling Initialize.
/// </summary>
[NotBuilt]
public class GlobalEmitters : Component
{
    public static GlobalEmitters? Inst => null;

    public void Initialize()
    {
    }
}
