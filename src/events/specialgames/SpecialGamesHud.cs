/// <summary>The HUD of a special game: its own controller below the table's top bar.</summary>
[NotBuilt]
public partial class SpecialGamesHud(Lorvane lorvane, object hudController, SpecialGamesManager? specialGamesManager)
{
    protected Lorvane Game { get; } = lorvane;

    protected object HudController { get; } = hudController;

    protected SpecialGamesManager? Manager { get; } = specialGamesManager;

    protected virtual void CheckAndActivateTopHud()
    {
    }

    protected virtual void DeactivateTopHud()
    {
    }
}
