/// <summary>The pre-game screen for those who may come before it exists.</summary>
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
