/// <summary>How the screen is dressed for one kind of game.</summary>
public interface IPreGameGameModeView
{
    void Initialize();

    void Disable();
}

public interface IPreGameCseDoublerView
{
    void TryShow();

    void Hide();

    void TryDecrement();
}

[NotBuilt]
public partial class PreGameCseDoublerView : Component, IPreGameCseDoublerView
{
    public void TryShow()
    {
    }

    public void Hide()
    {
    }

    public void TryDecrement()
    {
    }
}
