/// <summary>The pre-game screen for those who may come before it exists.</summary>
[GameService]
public interface IPreGameController
{
    bool IsShowing();

    void UpdatePreGameScreen();
}

public interface ILorvanePreGame
{
    bool ShouldShowTimedRewards();

    void TryDecrementAndFlipUsableItemDisplays();
}
