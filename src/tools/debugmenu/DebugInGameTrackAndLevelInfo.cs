/// <summary>A label with the current track and level. The shipped game only ever hides it.</summary>
public class DebugInGameTrackAndLevelInfo : Component
{
    public GameObject? trackAndLevelGO;
    public Label? trackAndLevelText;

    public static void Show()
    {
    }

    public static void Refresh()
    {
    }

    public void Hide() => trackAndLevelGO.OrNull()?.SetActive(false);
}

public class DbgDisplayPosition : Component
{
    public static bool show;
}
