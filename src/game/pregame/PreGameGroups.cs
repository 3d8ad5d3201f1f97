/// <summary>How the screen is dressed for one kind of game.</summary>
public interface IPreGameGameModeView
{
    void Initialize();

    void Disable();
}

[NotBuilt]
public partial class PreGameClubRaceView : Component, IPreGameGameModeView
{
    public void Initialize()
    {
    }

    public void Disable()
    {
    }
}
