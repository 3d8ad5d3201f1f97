/// <summary>The ways out of the game.</summary>
[NotBuilt]
public partial class QuitGame : Component
{
    public static bool backgroundInsteadOfQuit;

    /// <summary>The callback runs for either answer.</summary>
    public static void QuitGameDialog(Action callback)
    {
    }

    public static void QuitWithFlush()
    {
    }

    public static void Quit() => Application.Quit();

    public static void CleanQuit() => Quit();

    public static void LoadApplicationQuitScene()
    {
    }
}
