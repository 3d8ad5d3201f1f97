/// <summary>A plain dialog that needs no service of the game: restart, quit and, where it makes sense, go on waiting.</summary>
public sealed class StartupErrorPanel : Component
{
    public Label? message;
    public string messageKey = "";
    public Button? restart;
    public Button? quit;
    public Button? wait;

    /// <summary>Speaks English if the texts are what is missing.</summary>
    public void Show()
    {
        GameObject.SetActive(true);
        if (!HasTexts())
            return;
        Translate(message, messageKey);
        foreach (var button in (Button?[])[wait, restart, quit])
            Translate(button.OrNull()?.GetComponentInChildren<Label>(true), $"startup_{button.OrNull()?.Name}");
    }

    protected override void OnCreated()
    {
        if (restart.Exists())
            restart.Clicked += Lorvane.RestartApp;
        if (quit.Exists())
            quit.Clicked += Application.Quit;
        if (wait.Exists())
            wait.Clicked += () => GameObject.SetActive(false);
    }

    /// <summary>Nobody may have asked for them so early.</summary>
    private static bool HasTexts()
    {
        try
        {
            return Text.Inst != null;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return false;
        }
    }

    private static void Translate(Label? label, string key)
    {
        if (Text.Inst.Contains(key))
            label.OrNull()?.Text = Text.Inst[key];
    }
}
