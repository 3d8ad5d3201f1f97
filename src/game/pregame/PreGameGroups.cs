/// <summary>How the screen is dressed for one kind of game.</summary>
public interface IPreGameGameModeView
{
    void Initialize();

    void Disable();
}
