/// <summary>The older kind of dialog.</summary>
[NotBuilt]
public partial class VexoDialogue : Component
{
    public static VexoDialogue? Instance { get; protected set; }

    public void confirm(GameObject? sender)
    {
    }
}
