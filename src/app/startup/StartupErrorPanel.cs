/// <summary>A plain dialog that needs no service of the game: restart, quit and, where it makes sense, go on waiting.</summary>
public sealed class StartupErrorPanel : Component
{
    public Button? restart;
    public Button? quit;
    public Button? wait;

    public void Show() => GameObject.SetActive(true);

    protected override void OnCreated()
    {
        if (restart.Exists())
            restart.Clicked += Lorvane.RestartApp;
        if (quit.Exists())
            quit.Clicked += Application.Quit;
        if (wait.Exists())
            wait.Clicked += () => GameObject.SetActive(false);
    }
}
