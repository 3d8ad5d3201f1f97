/// <summary>How the results were left, for the screen that shows the events' progress.</summary>
public class GameStateEventHubProgressScreenParams
{
    public bool retryGame;
    public bool nextGame;
    public bool wonGame;
    public bool findTribute;
    public bool firstTimeWin;
    public bool close;
    public bool nextIslandWasJustUnlocked;
    public int lastPlayedLevel;
    public bool outOfLevels;
    public int trackIdForIslandToShow;
    public int levelIdForIslandToShow;
    public int endOfWorldLevelIndex = -1;
    public bool triggerNewOnboardingQuestUnlockFtue;
}
