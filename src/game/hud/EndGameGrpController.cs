/// <summary>Ends the game once the stock is empty.</summary>
[NotBuilt]
public partial class EndGameGrpController : Component
{
    public bool IsShowing => false;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void EnableClick()
    {
    }

    public void DisableClick()
    {
    }

    public bool CanEndGame() => false;

    public void OnClickEndGameButton()
    {
    }

    public void ProcessEndGame()
    {
    }
}
