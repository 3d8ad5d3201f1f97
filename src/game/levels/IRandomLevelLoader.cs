/// <summary>Opens the pre-game screen on a level drawn for an event.</summary>
[GameService]
public interface IRandomLevelLoader
{
    /// <summary>The level drawn for the current kind of game has been entered, so the next draw is a new one.</summary>
    void UserEnteredSelectedLevel();
}
