/// <summary>A plain dialog with restart and quit that needs no service of the game.</summary>
public sealed class StartupErrorPanel : Component
{
    public Button? restart;
    public Button? quit;

    public void Show() => GameObject.SetActive(true);

    protected override void OnCreated()
    {
        if (restart.Exists())
            restart.Clicked += Lorvane.RestartApp;
        if (quit.Exists())
            quit.Clicked += Application.Quit;
    }
}
