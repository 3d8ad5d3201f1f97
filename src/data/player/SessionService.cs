public interface ISessionService
{
    bool IsFirstSessionForFirstTimePlayer();

    void FlagSessionAsFirstSessionForFirstTimePlayer();
}

/// <summary>Remembers whether this run of the program made the player.</summary>
public sealed class SessionService : ISessionService
{
    private bool firstSessionForFirstTimePlayer;

    public bool IsFirstSessionForFirstTimePlayer() => firstSessionForFirstTimePlayer;

    public void FlagSessionAsFirstSessionForFirstTimePlayer() => firstSessionForFirstTimePlayer = true;
}
