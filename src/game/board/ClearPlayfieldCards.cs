namespace CoreGame;

/// <summary>Holds the handler that clears each kind of card.</summary>
[NotBuilt]
public class ClearPlayfieldCards(ILorvaneApp lorvaneApp, IJukeboxWrapper jukebox)
{
    protected ILorvaneApp App { get; } = lorvaneApp;

    protected IJukeboxWrapper Jukebox { get; } = jukebox;
}
