/// <summary>Stops the game's time while anybody wants it to stand.</summary>
[NotBuilt]
public partial class PauseManager : Component
{
    private static PauseManager? mInst;

    public static PauseManager Inst => mInst.Exists() ? mInst! : mInst = new GameObject("PauseManager").AddComponent<PauseManager>();

    public static bool InstExists => mInst.Exists();

    public void Pause()
    {
    }

    public void Unpause()
    {
    }

    public bool IsPaused() => false;
}
