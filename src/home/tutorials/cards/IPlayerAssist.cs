namespace LorvaneGame.FTUE;

/// <summary>Shows a possible move to a player who hesitates.</summary>
public interface IPlayerAssist
{
    bool IsAssistingPlayer();

    void SetAssistingPlayer(bool assist);

    void SetAssistTimer(float timer);

    float GetAssistTimer();

    void ShowPlayerAssist(int numMovesToAssist, int invalidMovesBeforeAssist, float timeElapsedBeforeAssist, bool magicEye);
}
