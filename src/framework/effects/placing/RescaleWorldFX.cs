[NotBuilt]
public partial class RescaleWorldFX : Component
{
    public static RescaleWorldFX? Inst { get; protected set; }

    public void Apply()
    {
    }
}
