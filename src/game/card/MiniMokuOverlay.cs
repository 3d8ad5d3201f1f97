/// <summary>The mini moku that hides behind a card, with its countdown.</summary>
[NotBuilt]
public class MiniMokuOverlay : Component
{
    public void SetMiniMokuCard(Card card, Card.FaceValue faceValue, Card.Suit suit, Transform cardOnTop)
    {
    }

    public void ReArrangeCoveredCards(Card cardOnTopOfMiniMoku)
    {
    }

    public void StartTimer(float seconds, Action timerExpiredCallback, Func<bool> isGamePausedFn)
    {
    }

    public void StopTimer()
    {
    }

    public void PauseTimer()
    {
    }

    public void UnPauseTimer()
    {
    }

    public bool TimerExpired() => false;
}
